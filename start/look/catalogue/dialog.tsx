/*
 * Puts a page into a stack navigator of its own, together with the four screens it can open above
 * itself. The page gets only an open function, which is the navigator's navigate, and passes it a
 * screen's name. The picker takes its name from the route's params and the rest from the store, so
 * PickerField has to fill the store before it opens the screen.
 */
import { NavigationContainer } from '@react-navigation/native';
import { CardStyleInterpolators, createStackNavigator } from '@react-navigation/stack';
import type { ComponentType } from 'react';
import { View } from 'react-native';
import { useTranslation } from '../../../app/i18n';
import { AnimatedTextField } from '../../../app/ui/controls/AnimatedTextField';
import { Button } from '../../../app/ui/controls/Button';
import { Heading } from '../../../app/ui/controls/Heading';
import { OrvoModal } from '../../../app/ui/modal/OrvoModal';
import { PickerModal } from '../../../app/ui/picker/PickerModal';
import { useWindowData } from '../../../app/ui/pictures/useWindowData';
import { ZoomableImage } from '../../../app/ui/pictures/ZoomableImage';
import { pickerName, Tree } from './Choices';
import { photo } from './photo';

/**
 * Each name must also be a Stack.Screen below, or navigate would find no route for it.
 */
type Opened = 'Dialog' | 'Picture' | 'Picker' | 'Tree';

const Stack = createStackNavigator<Record<'Controls' | Opened, object | undefined>>();

const Dialog = () => {
  const { t } = useTranslation('auth');
  return (
    <OrvoModal isSmallCloseButton>
      <View style={{ gap: 24, padding: 16 }}>
        <Heading type="two">{t('Sign in')}</Heading>
        <AnimatedTextField editable placeholder={t('Email address')} />
        <Button>{t('Sign in')}</Button>
      </View>
    </OrvoModal>
  );
};

const Picture = () => {
  // Follows the window's width, from which the image's height is to be calculated.
  const { width } = useWindowData();
  return (
    <View style={{ flex: 1, backgroundColor: 'black' }}>
      <ZoomableImage accessibilityLabel="Solar field" calculateHeight isExpanded source={photo} width={width} />
    </View>
  );
};

export interface PageProps {
  open: (name: Opened) => void;
}

/** The page with a dialog above it, in a navigator of their own. */
export const WithDialog = ({ page }: { page: ComponentType<PageProps> }) => {
  // JSX takes a tag in lower case for a built-in element, so the component needs a capitalised
  // name.
  const Page = page;
  // Controls stands first and is therefore the initial screen. The transparent presentation keeps
  // it visible under a dialog, and forNoAnimation shows that dialog at once in its final place.
  // With documentTitle off, the navigator leaves the browser's title alone.
  return (
    <NavigationContainer documentTitle={{ enabled: false }}>
      <Stack.Navigator
        screenOptions={{
          headerShown: false,
          presentation: 'transparentModal',
          animation: 'default',
          cardStyleInterpolator: CardStyleInterpolators.forNoAnimation,
        }}
      >
        <Stack.Screen name="Controls">{({ navigation }) => <Page open={navigation.navigate} />}</Stack.Screen>
        <Stack.Screen component={Dialog} name="Dialog" />
        <Stack.Screen component={Picture} name="Picture" />
        <Stack.Screen component={PickerModal as ComponentType} initialParams={{ pickerName }} name="Picker" />
        <Stack.Screen component={Tree} name="Tree" />
      </Stack.Navigator>
    </NavigationContainer>
  );
};
