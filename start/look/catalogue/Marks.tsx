/*
 * Draws every pictogram and logo by walking the objects that list them, so a new entry there
 * appears here without a change. Each logo is looked up by its name in a map of publication
 * colours and gets that colour as its ground.
 */
import { View } from 'react-native';
import { publications } from '../../../app/core/config/product/titles';
import { Icon, OrvoIcon } from '../../../app/ui/icons/Icon';
import { Icons, OrvoIcons } from '../../../app/ui/icons/names';
import { headerLogos, siteLogos } from '../../../app/ui/logos';
import { useTheme } from '../../../app/ui/theme/context';
import { Section } from './Section';

/**
 * Without "as const" the values would widen to string, which the style types of React Native don't
 * accept.
 */
const rows = { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 } as const;

export const Pictograms = () => {
  const { colors } = useTheme();
  return (
    <Section name="Pictograms of the app, then of the account dialogs">
      <View style={rows}>
        {Object.values(Icons).map((name) => (
          <Icon color={colors.textDark} key={name} name={name} size={24} />
        ))}
      </View>
      <View style={rows}>
        {Object.values(OrvoIcons).map((name) => (
          <OrvoIcon color={colors.link} key={name} name={name} size={24} />
        ))}
      </View>
    </Section>
  );
};

/** Some marks are white: their headers have a colour. */
const grounds = new Map(publications.map(({ id, backgroundColor }) => [id, backgroundColor]));

/**
 * A colour is found only where a logo's name equals a publication's id. For other names get
 * returns undefined, and the grey of the section shows through. The joined names give each of the
 * two groups a stable key.
 */
export const Logos = () => (
  <Section name="Logos of headers, then of sites, partners and cards" onGrey>
    {[headerLogos, siteLogos].map((logos) => (
      <View key={Object.keys(logos).join()} style={rows}>
        {Object.entries(logos).map(([name, Drawing]) => (
          <View key={name} style={{ backgroundColor: grounds.get(name), padding: 4 }}>
            <Drawing />
          </View>
        ))}
      </View>
    ))}
  </Section>
);
