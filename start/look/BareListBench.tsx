/*
 * Draws 200 generated lines as fixed-height rows in a FlatList left at its default settings, with
 * no store, theme or request involved.
 */
import { FlatList, Text } from 'react-native';

const rows = Array.from({ length: 200 }, (_, index) => `Line ${index + 1} of a list that holds nothing but its lines`);
const row = { height: 56, padding: 16 };

/** What lists of one-line rows are measured against. */
export const BareListBench = () => (
  <FlatList
    data={rows}
    renderItem={({ item }) => (
      <Text numberOfLines={1} style={row} testID="bareRow">
        {item}
      </Text>
    )}
  />
);
