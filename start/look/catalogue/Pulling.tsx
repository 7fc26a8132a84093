/*
 * Simulates a refresh without any request: pulling sets refreshing, and a timer clears it after
 * two seconds.
 */
import { useEffect, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { PullToRefresh } from '../../../app/ui/controls/PullToRefresh';
import { StyledText } from '../../../app/ui/controls/StyledText';
import { Section } from './Section';

const A_SLOW_ANSWER = 2000;

export const Pulling = () => {
  const [refreshing, setRefreshing] = useState(false);
  // Runs when refreshing changes. On false it returns at once; on true it starts the timer, and
  // the cleanup cancels it if the component goes away first, so no late update arrives.
  useEffect(() => {
    if (!refreshing) return;
    const timer = setTimeout(() => setRefreshing(false), A_SLOW_ANSWER);
    return () => clearTimeout(timer);
  }, [refreshing]);
  return (
    <Section name="Pull to refresh" onGrey>
      <View style={{ height: 120 }} testID="pulling">
        <ScrollView refreshControl={<PullToRefresh onRefresh={() => setRefreshing(true)} refreshing={refreshing} />}>
          <StyledText>Pull this down</StyledText>
        </ScrollView>
      </View>
    </Section>
  );
};
