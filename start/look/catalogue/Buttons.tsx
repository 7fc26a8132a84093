/*
 * Two catalogue sections: ordinary buttons in their various states, and header controls together
 * with buttons that pair an icon and a label. Words come from the translations and icon colours
 * from the theme, so the samples follow both. The buttons are given no press handler here.
 */
import { View } from 'react-native';
import { useTranslation } from '../../../app/i18n';
import { Button } from '../../../app/ui/controls/Button';
import { ButtonIcon, IconPositions } from '../../../app/ui/controls/ButtonIcon';
import { ButtonStyle } from '../../../app/ui/controls/buttonStyle';
import { HeaderBackButton, HeaderButton, HeaderButtonBar } from '../../../app/ui/controls/HeaderControls';
import { Icon } from '../../../app/ui/icons/Icon';
import { Icons } from '../../../app/ui/icons/names';
import { useTheme } from '../../../app/ui/theme/context';
import { Sample, Section } from './Section';

export const Buttons = () => {
  const { t } = useTranslation('auth');
  const { colors } = useTheme();
  const lock = <Icon color={colors.textLight} name={Icons.icon_locked} size={20} />;
  // Each key serves as caption and React key, and its value is spread onto the Button; the empty
  // object shows the control's own defaults. "Subscribe" is also compared below to pick the label,
  // so renaming that key would turn its words into "Sign in".
  const states = { Default: {}, Subscribe: { backgroundColor: colors.accent }, 'With an icon': { icon: lock } };
  const held = { Loading: { loading: true }, Failed: { isErrored: true }, Disabled: { disabled: true } };
  // The merged objects keep their insertion order, so the samples run from Default to Flat, and a
  // caption used twice would leave only the later props. In the last sample, flex-start stops the
  // column from stretching the button to the full width.
  return (
    <Section name="Buttons">
      {Object.entries({ ...states, ...held, Flat: { type: ButtonStyle.Flat } }).map(([state, props]) => (
        <Sample key={state} state={state}>
          <Button {...props}>{t(state === 'Subscribe' ? 'Subscribe' : 'Sign in')}</Button>
        </Sample>
      ))}
      <Sample state="Five times the expected words">
        <Button>{Array(5).fill(t('Forgot password?')).join(' ')}</Button>
      </Sample>
      <Sample state="As wide as its words">
        <View style={{ alignItems: 'flex-start' }}>
          <Button style={{ paddingHorizontal: 12 }}>{t('Sign in')}</Button>
        </View>
      </Sample>
    </Section>
  );
};

export const HeaderControls = () => {
  const { t } = useTranslation('article');
  const { colors } = useTheme();
  // One element serves both ButtonIcons below, so the pair differs only in the side on which the
  // icon stands.
  const gift = <Icon color={colors.accent} name={Icons.gift_menu_icon} size={20} />;
  return (
    <Section name="Header controls, icon and label">
      <View style={{ flexDirection: 'row', justifyContent: 'space-between' }}>
        <HeaderBackButton />
        <HeaderButtonBar
          buttons={[Icons.bookmark, Icons.share].map((icon) => (
            <HeaderButton accessibilityLabel={t('Share')} icon={icon} key={icon} />
          ))}
        />
      </View>
      <View style={{ flexDirection: 'row', justifyContent: 'space-between' }}>
        <ButtonIcon Icon={gift}>{t('Share')}</ButtonIcon>
        <ButtonIcon Icon={gift} iconPosition={IconPositions.RIGHT}>
          {t('Share')}
        </ButtonIcon>
      </View>
    </Section>
  );
};
