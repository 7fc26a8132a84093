/*
 * Resolves an address to an entry, looks up the view factory for the entry's type, and renders
 * what that factory makes. Until the answer for the present address is in, it shows a blank page;
 * a failed search or a missing view ends in an error view.
 */
import { type ReactElement, useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import { laterPiece, redactError } from '../../core';
import { AppFeatures } from '../../core/config';
import { URLViewManager } from '../../navigation';
import { useTheme } from '../../ui';
import { AwaitLaterPiece, ErrorView } from '../../ui/ui';

type Entry = Awaited<ReturnType<typeof URLViewManager.resolveEntry>>;

interface URLViewProps {
  url: string;
  active?: boolean;
  [property: string]: unknown;
}

const Failed = ({ lines }: { lines: string[] }): ReactElement =>
  AppFeatures.URLVIEW_DEBUG ? (
    <View>
      {lines.map((line) => (
        <Text key={line}>{line}</Text>
      ))}
    </View>
  ) : (
    <ErrorView />
  );

/** Shows a web address in the native view that the app has for it. Every property goes on to that view. */
export const URLView = (props: URLViewProps) => {
  const { url } = props;
  const { colors } = useTheme();
  const isWhole = laterPiece.useValue().status === 'there';
  const [resolved, setResolved] = useState<{ url: string; entry?: Entry }>();

  useEffect(() => {
    // Cleared when the address changes or the view goes, so a late answer can't replace a newer
    // one.
    let isCurrent = true;
    const keep = (entry?: Entry) => {
      if (isCurrent) setResolved({ url, entry });
    };
    URLViewManager.resolveEntry(url ?? '').then(keep, (error) => {
      console.warn('No view could be found for an address', redactError(error));
      // Stored without an entry, a failure counts as an answer and leads to the error view instead
      // of an endless blank.
      keep();
    });
    return () => {
      isCurrent = false;
    };
  }, [url]);

  // Finding the view takes a moment too short for a spinner.
  const blank = <View style={{ flex: 1, backgroundColor: colors.backgroundDefault }} />;
  if (resolved?.url !== url) return blank;
  const { entry } = resolved;
  const factory = entry && URLViewManager.viewFactories[entry.viewType];
  // While the later piece isn't there, a missing factory isn't yet an error. Pages explicitly
  // marked inactive stay blank and leave the waiting to the active one.
  if (entry && !factory && !isWhole) return props.active === false ? blank : <AwaitLaterPiece />;
  if (!entry || !factory) return <Failed lines={['no entry found for url:', url]} />;
  // The component's own properties come last and win over those of the entry.
  return (
    factory(entry.viewType, { key: `urlview:${url}`, ...entry.props, ...props }) ?? (
      <Failed
        lines={[
          `failed to create element for viewType: ${entry.viewType}`,
          `Url: ${url}`,
          `Entry: ${JSON.stringify(entry)}`,
        ]}
      />
    )
  );
};
