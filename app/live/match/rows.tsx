/*
 * Draws the lines that a match's sections are made of: the bar that names a section, the lines of
 * up to three cells below it, and the table lines of an innings. They share one style sheet and
 * keep no state; whether a section is open comes in as isActive. Widths are flex shares, so lines
 * with the same cells stand in columns under each other without being measured.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { Icons, Themed, ThemeManager, useStyle } from '../../ui';
import { Icon } from '../../ui/ui';
import { inPlace } from '../inPlace';
import { bold, figures, hairline, regular, row } from '../style';

const { Colors } = Themed;

/**
 * The chevron is 24 wide and 10 from the edge, so it reaches 34 inwards. The bar's text ends at a
 * padding of 20 plus a margin of 34, which leaves 20 between them.
 */
const STYLE = ThemeManager.defineComponent('scoreCardDetailItems', {
  sectionHeaderContainer: { ...row, minHeight: 36, paddingHorizontal: 20, backgroundColor: Colors.backgroundDefault },
  headerText: { ...bold, ...figures, fontSize: 15 },
  headerSide: { flex: 1 },
  headerRight: { textAlign: 'right' },
  beforeChevron: { marginRight: 34 },
  chevron: { position: 'absolute', right: 10, color: Colors.emptyStateText },
  sectionContentContainer: { paddingVertical: 12 },
  row: { flexDirection: 'row', paddingHorizontal: 20 },
  text: { ...regular, fontSize: 13, lineHeight: 25 },
  boldText: { ...bold, fontSize: 13, lineHeight: 25 },
  left: { flex: 1 },
  middle: { ...figures, flex: 0.5, textAlign: 'center' },
  right: { flex: 1, textAlign: 'right' },
  inningsRow: { ...row, ...hairline, paddingLeft: 20, paddingRight: 13 },
  inningsHeader: { borderBottomColor: Colors.textDark },
  // A name that takes two lines stays together.
  inningsText: { lineHeight: 17, paddingVertical: 4 },
  name: { flex: 0.6 },
  largeColumn: { flex: 0.3, textAlign: 'center' },
  columns: { flex: 1, flexDirection: 'row' },
  column: { ...figures, flex: 1, textAlign: 'right' },
});

export interface Cells {
  left?: string;
  middle?: string;
  right?: string;
}

/** The bar of a section. Its title stands on the card's centre line, whatever the chevron takes. */
export const SectionHeader = ({ left, middle, right, isActive }: Cells & { isActive: boolean }) => {
  const styles = useStyle(STYLE);
  // Left and right share equally what the title leaves. The right margin sits on the text inside
  // its own View, since on the flex child it would push the title off the centre. Without a title,
  // the left text has to keep clear of the chevron itself. Counts come as texts, so '0' is truthy
  // and is drawn.
  return (
    <View style={styles.sectionHeaderContainer}>
      <Text style={[styles.headerText, styles.headerSide, !middle && styles.beforeChevron]}>{left}</Text>
      {middle ? <Text style={styles.headerText}>{middle}</Text> : null}
      {right ? (
        <View style={styles.headerSide}>
          <Text style={[styles.headerText, styles.headerRight, styles.beforeChevron]}>{right}</Text>
        </View>
      ) : null}
      <Icon name={isActive ? Icons.chevron_down : Icons.chevron_up} size={24} style={styles.chevron} />
    </View>
  );
};

export const SectionContent = ({ contentRows }: { contentRows: ReactNode }) => (
  <View style={useStyle(STYLE).sectionContentContainer}>{contentRows}</View>
);

/** A cell that is given takes its share, also when it is empty. */
export const ContentLine = ({ left, middle, right }: Cells) => {
  const styles = useStyle(STYLE);
  // With all three cells the shares are 1, 0.5 and 1, or 40, 20 and 40 percent. An empty middle
  // therefore still parts the two sides.
  return (
    <View style={styles.row}>
      {left === undefined ? null : <Text style={[styles.text, styles.left]}>{left}</Text>}
      {middle === undefined ? null : <Text style={[styles.boldText, styles.middle]}>{middle}</Text>}
      {right === undefined ? null : <Text style={[styles.text, styles.right]}>{right}</Text>}
    </View>
  );
};

export const ContentLineHeader = ({ left }: { left?: string }) => {
  const styles = useStyle(STYLE);
  return <Text style={[styles.row, styles.boldText]}>{left}</Text>;
};

interface InningsLineProps {
  name: string;
  /**
   * Header and lines must both give it or both leave it out, or their columns shift.
   */
  largeColumn?: string;
  /**
   * The values share the room equally, so a line needs as many of them as its header has names.
   */
  columnValues: string[];
  isHeader?: boolean;
}

export const CricketInningsLine = ({ name, largeColumn, columnValues, isHeader }: InningsLineProps) => {
  const styles = useStyle(STYLE);
  const text = [isHeader ? styles.boldText : styles.text, styles.inningsText];
  return (
    <View style={[styles.inningsRow, isHeader && styles.inningsHeader]}>
      <Text style={[text, styles.name]}>{name}</Text>
      {largeColumn === undefined ? null : <Text style={[text, styles.largeColumn]}>{largeColumn}</Text>}
      <View style={styles.columns}>
        {inPlace(columnValues, (value) => (
          <Text style={[text, styles.column]}>{value}</Text>
        ))}
      </View>
    </View>
  );
};

export const CricketInningsHeader = (props: { name: string; largeColumn?: string; columnNames: string[] }) => (
  <CricketInningsLine columnValues={props.columnNames} isHeader largeColumn={props.largeColumn} name={props.name} />
);
