/*
 * Provides what a session page shows when it has no table: a general notice with a flag or a
 * loader above some lines of text, and a ready-made one for a session without content. The second
 * picks its lines by the session's start time and hands them to the first.
 */
import { Text, View } from 'react-native';
import { ZQUtils } from '../../core';
import { useTranslation } from '../../i18n';
import { Icons, Themed, ThemeManager, useStyle } from '../../ui';
import { Icon, Loader } from '../../ui/ui';
import type { FormulaOneSessionModel } from '../formulaOne/records';
import { hasContent } from '../formulaOne/sessions';
import { faint } from '../style';
import { timeOf } from '../values';

const STYLE = ThemeManager.defineComponent('FormulaOne.NotStarted', {
  defaultContainer: { flex: 1, alignItems: 'center', gap: 4, padding: 32 },
  flag: { fontSize: 100, marginBottom: 8, color: Themed.Colors.textPlaceholder, opacity: 0.5 },
  infoText: { ...faint, fontSize: 15, lineHeight: 20, textAlign: 'center' },
});

/** What a session's page says in place of its table. */
export const Notice = ({ lines, isLoading }: { lines: string[]; isLoading?: boolean }) => {
  // Each line serves as its own React key, so the lines of one notice must differ from each other.
  const styles = useStyle(STYLE);
  return (
    <View style={styles.defaultContainer}>
      {isLoading ? <Loader /> : <Icon name={Icons.icon_racing_flag} style={styles.flag} />}
      {lines.map((line) => (
        <Text key={line} style={styles.infoText}>
          {line}
        </Text>
      ))}
    </View>
  );
};

/**
 * Meant for a session without commentary or leaderboard. One that has content still gets the
 * notice, with a warning in the console.
 */
export const FormulaOneNotStarted = ({ session }: { session: FormulaOneSessionModel }) => {
  const { t } = useTranslation('article');
  if (hasContent(session)) console.warn('Using NotStartedSession with commentary or a populated leaderboard.');
  // A missing or unreadable time becomes 0, which lies in the past, so the reader gets the general
  // text and not a made-up start.
  const start = timeOf(session.localDateTime) ?? 0;
  const lines =
    start > Date.now()
      ? [`${t('This session is scheduled to start')} ${ZQUtils.getTimeStamp(start)}`]
      : [t("There doesn't appear to be any information for this session yet"), t('Please check back shortly')];
  return <Notice lines={lines} />;
};
