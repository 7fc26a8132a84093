import { ScrollView, View } from 'react-native';
import { Button } from '../../app/ui/controls/Button';
import { Buttons, HeaderControls } from './catalogue/Buttons';
import { Alerts, PickerField, Switches, Tooltips } from './catalogue/Choices';
import { DebugTools } from './catalogue/DebugTools';
import { type PageProps, WithDialog } from './catalogue/dialog';
import { Failures } from './catalogue/Failures';
import { Fields, Searches } from './catalogue/Fields';
import { Forms } from './catalogue/Forms';
import { FrameworkControls } from './catalogue/Framework';
import { Logos, Pictograms } from './catalogue/Marks';
import { Pictures } from './catalogue/Pictures';
import { Progress, Tabs } from './catalogue/Progress';
import { Pulling } from './catalogue/Pulling';
import { Section } from './catalogue/Section';
import { Words } from './catalogue/Words';

/** What the tool that takes the picture waits for. */
const ready = { dataSet: { look: 'ready' } };
const labels = { Dialog: 'Open the dialog', Picture: 'Open the picture that zooms', Tree: 'Open the tree' } as const;

const Controls = ({ open }: PageProps) => (
  <ScrollView>
    <View {...ready}>
      <Words />
      <Buttons />
      <HeaderControls />
      <Fields />
      <Searches />
      <Switches />
      <Tooltips />
      <Forms />
      <FrameworkControls />
      <Tabs />
      <Progress />
      <Pulling />
      <Pictures />
      <Pictograms />
      <Logos />
      <Failures />
      <Alerts />
      <DebugTools />
      <Section name="Dialogs">
        <Button onPress={() => open('Dialog')}>{labels.Dialog}</Button>
        <Button onPress={() => open('Picture')}>{labels.Picture}</Button>
        <PickerField open={() => open('Picker')} />
        <Button onPress={() => open('Tree')}>{labels.Tree}</Button>
      </Section>
    </View>
  </ScrollView>
);

/**
 * Every shared control in all its states, to be looked at: `npm run look -- controls`. Development builds only.
 * Needs the store, the style theme, the safe area and the gesture root around it, as every screen does.
 */
export const Catalogue = () => <WithDialog page={Controls} />;
