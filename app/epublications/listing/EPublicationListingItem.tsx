/*
 * Draws one tile of a two-column grid: a cover with a download button, and the buttons below it.
 * The same tile serves a title with its editions and a single edition, told apart by isEdition.
 * When it comes into sight, the library becomes ready or a new key is taken, it requests what is
 * missing, and the answers return through the state as new props. The cover shows a spinner until
 * then, or an error sign if no picture can be expected.
 */
import { Image } from 'expo-image';
import { memo, useEffect, useState } from 'react';
import { ActivityIndicator, Dimensions, View } from 'react-native';
import { device } from '../../../platform/device';
import { dispatch, useSelector } from '../../core';
import { useTranslation } from '../../i18n';
import { Themed, ThemeManager, useStyle, useTheme } from '../../ui';
import { Button, type ButtonProps, Icon, TrackedTouchable } from '../../ui/ui';
import {
  ePublicationEditionsDataRequested,
  ePublicationEditionThumbnailRequested,
  ePublicationThumbnailRequested,
} from '../actions';
import { makeParams } from '../details';
import { PSDownloadButton } from '../downloads/PSDownloadButton';
import { getKeysTaken, getThumbnailURLStringForArchivedEdition, isAPIReady, isKeyMissing } from '../selectors';
import { type CoverState, DownloadTypes, type EPublicationEdition, defaultThumbnailSize as size } from '../types';

const { Colors, FontSizes, FontStyles } = Themed;
const window = Dimensions.get('window');
/**
 * The shorter side is used, so a start in landscape gives the same tiles. The 40 is the cell's
 * padding of 20 on both sides: a screen 390 wide gives 195 - 40 = 155.
 */
const width = Math.min(window.width, window.height) / 2 - 40;
const box = { width, height: 1.31 * width };

const STYLE = ThemeManager.defineComponent('ePublicationsListingItem', {
  cell: { width: '50%', alignItems: 'center', paddingHorizontal: 20, marginTop: 20, marginBottom: 30 },
  cover: {
    ...box,
    marginBottom: 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#e2e2e2',
    boxShadow: '0 1px 3px #21212129',
  },
  error: { fontSize: 32, color: Colors.textDark },
  buttonContainer: { width, marginHorizontal: 0, marginTop: 8 },
  mainButton: { height: 30, backgroundColor: Colors.accent },
  disabledMainButton: { backgroundColor: Colors.accentDisabled },
  button: { height: 30, backgroundColor: Colors.primaryDark },
  // On the narrowest phones the Afrikaans labels would take two lines.
  buttonText: {
    ...FontStyles.bold,
    fontSize: width < 135 ? FontSizes.small : FontSizes.medium,
    color: Colors.textLight,
  },
});

/** For a list of these tiles. */
export const GRID = {
  numColumns: 2,
  keyExtractor: ({ id }: { id: string }) => id,
  initialNumToRender: 3,
  maxToRenderPerBatch: 2,
  windowSize: 5,
  removeClippedSubviews: true,
};

interface TileButtonProps
  extends Pick<ButtonProps, 'onPress' | 'analyticsName' | 'analyticsParams' | 'loading' | 'disabled'> {
  title: string;
}

/** A title with its `editions`, or with `isEdition` one edition of `publicationId`. */
interface TileProps extends CoverState {
  id: string;
  name: string;
  isEdition?: boolean;
  /**
   * For a title this is its own id; for an edition, the title it belongs to, under which archived
   * covers are looked up.
   */
  publicationId: string;
  publicationName: string;
  editions?: EPublicationEdition[];
  /**
   * Its press and analytics also serve a tap on the cover.
   */
  mainButton: TileButtonProps;
  buttons?: TileButtonProps[];
}

/**
 * An edition asks for its cover regardless of sight and readiness. A title waits for both, so
 * scrolling past unseen titles costs no requests.
 */
const askForWhatIsMissing = (tile: TileProps, isReady: boolean) => {
  const { id, isEdition, isVisible, editions = [], thumbnail, loadingThumbnail } = tile;
  if (isEdition) {
    if (!thumbnail && !loadingThumbnail) dispatch(ePublicationEditionThumbnailRequested({ id, size }));
  } else if (isVisible && isReady) {
    // A title with one edition asks too, but loadEPublicationsDataEpic then answers from the
    // state; the library is asked when the list is empty.
    if (editions.length < 2) dispatch(ePublicationEditionsDataRequested(id));
    if (!loadingThumbnail && (!thumbnail || device.os === 'ios'))
      dispatch(ePublicationThumbnailRequested({ id, size }));
  }
};

const Cover = (tile: TileProps) => {
  const { id, isEdition, publicationId, publicationName } = tile;
  // title, loading and disabled are taken out because the cover uses them in its own way; the rest
  // is passed to the touchable unchanged.
  const { title, loading, disabled, ...press } = tile.mainButton;
  const styles = useStyle(STYLE);
  const { colors } = useTheme();
  const { t } = useTranslation('components');
  const archived = useSelector(
    (state) => isEdition && getThumbnailURLStringForArchivedEdition(publicationId, id, state),
  );
  // Without a key a title's cover won't come, and the spinner would turn for ever.
  const willNeverLoad = useSelector(isKeyMissing) && !isEdition;
  // Holds the address that failed, not a flag, so a different address is tried at once. If the
  // cover is dropped from the state while it is fetched anew, this is cleared and the same address
  // gets its second try.
  const [broken, setBroken] = useState('');
  const thumbnail = archived || tile.thumbnail;
  // A title's download button refers to its first edition, the one the main button opens.
  const edition = isEdition ? tile : tile.editions?.[0];
  // A cover that is fetched anew gets another try, also at the same address.
  if (broken && !thumbnail) setBroken('');

  if (!thumbnail || thumbnail === broken)
    return (
      <View style={styles.cover}>
        {thumbnail || tile.thumbnailError || willNeverLoad ? (
          <Icon accessibilityLabel={t('error')} name="icon_error" style={styles.error} />
        ) : (
          <ActivityIndicator color={colors.accent} />
        )}
      </View>
    );
  return (
    <View style={styles.cover}>
      <TrackedTouchable
        {...press}
        accessibilityLabel={isEdition ? `${publicationName}, ${title}` : publicationName}
        disabled={disabled || loading}
      >
        <Image
          accessibilityLabel=""
          accessible={false}
          contentFit="contain"
          onError={() => setBroken(thumbnail)}
          source={thumbnail}
          style={box}
          transition={150}
        />
      </TrackedTouchable>
      <PSDownloadButton
        downloadType={DownloadTypes.edition}
        epubDetails={makeParams({ publicationId, publicationName, editionId: edition?.id, editionName: edition?.name })}
      />
    </View>
  );
};

/**
 * memo helps only while the caller passes the same button object again, which is why the listing
 * builds its buttons in useMemo.
 */
const TileButton = memo(({ button: { title, ...button }, isMain }: { button: TileButtonProps; isMain: boolean }) => {
  const styles = useStyle(STYLE);
  return (
    <Button
      {...button}
      containerStyle={styles.buttonContainer}
      disabledStyle={isMain ? styles.disabledMainButton : undefined}
      hitSlop={4}
      style={isMain ? styles._mainButton : styles._button}
      textStyle={styles.buttonText}
    >
      {title}
    </Button>
  );
});

export const EPublicationListingItem = (tile: TileProps) => {
  const styles = useStyle(STYLE);
  const isReady = useSelector(isAPIReady);
  // A rise in this count repeats the requests, so what failed under the former key is fetched
  // again.
  const keysTaken = useSelector(getKeysTaken);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a change of the tile is no reason to ask: a failed request changes it too, and would be repeated for ever.
  useEffect(() => askForWhatIsMissing(tile, isReady), [tile.isVisible, isReady, keysTaken]);

  // The first button is the main one. Titles serve as keys, so two buttons of a tile must not
  // share a title.
  return (
    <View style={styles.cell} testID={`tile-${tile.name}`}>
      <Cover {...tile} />
      {[tile.mainButton, ...(tile.buttons ?? [])].map((button, at) => (
        <TileButton button={button} isMain={at === 0} key={button.title} />
      ))}
    </View>
  );
};
