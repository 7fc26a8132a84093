import { HankenGrotesk_400Regular } from '@expo-google-fonts/hanken-grotesk/400Regular';
import { HankenGrotesk_700Bold } from '@expo-google-fonts/hanken-grotesk/700Bold';
import { Asset } from 'expo-asset';

const asText = async (file: number) => {
  const letters = await (await fetch(Asset.fromModule(file).uri)).blob();
  return new Promise((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(reader.result);
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(letters);
  });
};

const faceScript = async (weight: number, file: number) =>
  `document.fonts.add(new FontFace('Hanken Grotesk', 'url(${await asText(file)})', { weight: ${weight} }));`;

let script: Promise<string> | undefined;

/** Gives a page of the app's own the app's letters, which a stranger's page can't fetch. */
export const houseLetters = () => {
  script ??= Promise.all([faceScript(400, HankenGrotesk_400Regular), faceScript(700, HankenGrotesk_700Bold)])
    .then((scripts) => scripts.join(''))
    // Then the page is drawn in the system's letters.
    .catch(() => '');
  return script;
};
