/*
 * Checks how pictures get their size, how SVG texts arrive and how often the zoom hint is shown.
 * Sizes are tested on the plain functions, SVGs through `KvImage` with a fetch that the test
 * answers by hand, and the hint through the hook inside a started app, where the count is read
 * from the store.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { startApp } from '../../../start/testing';
import { calcDim, readHeight } from './calcDim';
import { KvImage } from './KvImage';
import { PinchZoomActions } from './pinchZoom';
import { usePinchZoomPersist } from './usePinchZoomPersist';

describe('the size of a picture', () => {
  // The picture is 200 by 100, a ratio of 2, on a screen 400 wide. By width, the larger of 200 and
  // 400 is held to the limit: 300 gives 300 by 150, and 500 gives 400 by 200. By height, 50 gives
  // 100 by 50.
  it.each([
    ['no natural size gives the limits', { imageWidth: 0, maxWidth: 30, maxHeight: 40 }, [30, 40]],
    ['both limits win over the picture', { maxWidth: 30, maxHeight: 40 }, [30, 40]],
    ['by width, held to the limit', { calculateHeight: true, maxWidth: 300, maxHeight: 0 }, [300, 150]],
    ['by width, widened to the screen', { calculateHeight: true, maxWidth: 500, maxHeight: 0 }, [400, 200]],
    ['by height', { maxHeight: 50 }, [100, 50]],
    ['never taller than it is', { maxHeight: 200 }, [200, 100]],
    ['no limits leave it to the style', { maxHeight: 0 }, [0, 0]],
  ])('%s', (_, given, [imageWidth, imageHeight]) => {
    const picture = { imageWidth: 200, imageHeight: 100, screenWidth: 400 };
    // `given` is spread last so that a row can replace the picture's own size, as the first one
    // does.
    expect(calcDim({ ...picture, ...given })).toEqual({ imageWidth, imageHeight });
  });

  it('reads heights that come as text', () => {
    const report = jest.spyOn(console, 'error').mockImplementation();
    // Nothing given counts as 0, "240px" is read up to its unit, and "auto" has no number, so it
    // is reported and becomes 20.
    expect([undefined, 12.5, '240px', 'auto'].map(readHeight)).toEqual([0, 12.5, 240, 20]);
    expect(report).toHaveBeenCalledWith('Invalid height parameter, auto, in KvImage component');
    report.mockRestore();
  });
});

describe('an SVG by its address', () => {
  // Every request hangs with its resolver kept under its address, so a test decides when and in
  // what order the answers come.
  const answers = new Map<string, (answer: { status: number; text: () => Promise<string> }) => void>();
  const answer = (source: string, text: string, status = 200) =>
    act(async () => answers.get(source)?.({ status, text: async () => text }));
  const svg = (width: number) => `<svg width="${width}" height="10"><rect width="1" height="1"/></svg>`;
  const fetched = global.fetch;

  beforeEach(() => {
    global.fetch = ((source: string) =>
      new Promise((resolve) => answers.set(source, resolve as never))) as typeof fetch;
  });
  afterAll(() => {
    global.fetch = fetched;
  });

  it('ignores the late answer for an address that is no longer shown', async () => {
    render(<KvImage accessibilityLabel="logo" height={20} source="old.svg" />);
    screen.rerender(<KvImage accessibilityLabel="logo" height={20} source="new.svg" />);
    await answer('new.svg', svg(40));
    await answer('old.svg', svg(70));
    // The late text would have given a width of 70. Height 10 is within the limit of 20, and the
    // ratio of 40 to 10 makes the width 40.
    expect(screen.getByLabelText('logo').props).toMatchObject({ width: 40, height: 10 });
  });

  // Each row stops at another step: the status leaves the text empty, a text without "<" isn't
  // drawn, and the last one fails only in the parser.
  it.each([
    ['nothing found', '<svg/>', 404],
    ['no markup', 'not a drawing', 200],
    ['markup that does not parse', '<svg width="9" height="9"><g', 200],
  ])('draws nothing for %s', async (_, text, status) => {
    render(<KvImage height={20} source="broken.svg" />);
    await answer('broken.svg', text, status);
    expect(screen.toJSON()).toBeNull();
  });
});

const Expanded = () => <Text>{usePinchZoomPersist(true)[2] && 'Pinch to zoom'}</Text>;

it('counts expanded showings from what was stored when each began, up to one past the most', async () => {
  const app = await startApp();
  const showTwoAt = (count: number) => {
    app.dispatch(PinchZoomActions.setCurrentZoomIndicatorDisplayCount(count));
    const { unmount } = app.render(
      <>
        <Expanded />
        <Expanded />
      </>,
    );
    // Read before unmounting, which empties the screen; both showings must carry the hint.
    const showsHint = screen.queryAllByText('Pinch to zoom').length === 2;
    unmount();
    return [showsHint, app.getState().pinchZoom.currentZoomIndicatorDisplayCount];
  };
  // Two showings that begin together both start from 2 and store 3, not 4. At 5 the hint is gone
  // but the count still moves to 6, where it stays.
  expect(showTwoAt(2)).toEqual([true, 3]);
  expect(showTwoAt(5)).toEqual([false, 6]);
  expect(showTwoAt(6)).toEqual([false, 6]);
});
