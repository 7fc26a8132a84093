/*
 * Lays out the text inputs in the states they can be in. The plain and the animated fields get no
 * change handler here, so what is typed into them stays in the controls. Only the first search box
 * is tied to state: its text goes up through onChange and comes back as a prop.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { useTranslation } from '../../../app/i18n';
import { AnimatedTextField } from '../../../app/ui/controls/AnimatedTextField';
import { SearchInput } from '../../../app/ui/controls/SearchInput';
import { TextField } from '../../../app/ui/controls/TextField';
import { useTheme } from '../../../app/ui/theme/context';
import { Sample, Section } from './Section';

export const Fields = () => {
  const { t } = useTranslation('auth');
  const { fontStyles } = useTheme();
  const placeholder = t('Email address');
  // One element serves two fields as their right icon. It is only text without a press handler, so
  // it doesn't reveal the password.
  const show = <Text style={[fontStyles.bold, { fontSize: 12, alignSelf: 'center' }]}>{t('common~SHOW')}</Text>;
  // The label repeated five times, joined by spaces, tries a placeholder too long for one line
  // next to an icon. The address without its ending goes with the error flag, which is set by
  // hand: nothing here validates the text.
  return (
    <>
      <Section name="Text fields">
        <Sample state="Empty">
          <TextField placeholder={placeholder} />
        </Sample>
        <Sample state="Failed">
          <TextField defaultValue="anna@kleinrivier" error />
        </Sample>
        <Sample state="Disabled">
          <TextField defaultValue="anna@kleinrivier.example" disabled editable={false} />
        </Sample>
      </Section>
      <Section name="Text fields with a label that rises">
        <View style={{ gap: 28, paddingTop: 12 }}>
          <AnimatedTextField editable placeholder={placeholder} />
          <AnimatedTextField defaultValue="anna@kleinrivier.example" editable placeholder={placeholder} />
          <AnimatedTextField editable placeholder={t('common~Enter your password')} rightIcon={show} secureTextEntry />
          <AnimatedTextField editable placeholder={Array(5).fill(placeholder).join(' ')} rightIcon={show} />
          <AnimatedTextField defaultValue="anna@kleinrivier" editable error placeholder={placeholder} />
          <AnimatedTextField
            backgroundDisabled
            defaultValue="anna@kleinrivier.example"
            editable={false}
            placeholder={placeholder}
          />
        </View>
      </Section>
    </>
  );
};

export const Searches = () => {
  // Held for the first box alone; deactivating that box empties it. The other two have a constant
  // text and no handlers.
  const [text, setText] = useState('');
  return (
    <Section name="Search" onGrey>
      <SearchInput deactivateSearchBox={() => setText('')} onChange={setText} text={text} />
      <SearchInput text="baobab solar farm" />
      <SearchInput isLoading text="baobab solar farm" />
    </Section>
  );
};
