/*
 * Draws the sections as one scrolling list and moves to the one that a link asked for. An effect
 * turns the anchor tag from the store into an index and has the list scroll there. If the list
 * can't reach that index yet, it goes to an estimated offset and tries again after a short wait.
 */
import { useEffect, useRef } from 'react';
import { FlatList, type ListRenderItemInfo, Text, View } from 'react-native';
import { useSelector } from '../../core';
import { createIdFromPrefix, newsletterTestIds, rowColumn, Themed, ThemeManager, useStyle } from '../../ui';
import { ImageComponent } from '../../ui/ui';
import { getAnchorTag, hasAccessToSection } from '../selectors';
import type { NewsletterSectionInfo } from '../types';
import { NewsletterItem } from './NewsletterItem';

const { Colors, FontSizes, FontStyles } = Themed;
/**
 * Milliseconds between the estimated scroll and the next try at the exact index.
 */
const UNTIL_MEASURED = 200;

const STYLE = ThemeManager.defineComponent('newsletterSection', {
  list: { ...rowColumn, paddingBottom: 24 },
  header: {
    minHeight: 38,
    justifyContent: 'flex-end',
    alignItems: 'flex-start',
    paddingTop: 8,
    paddingBottom: 6,
    paddingHorizontal: 16,
  },
  title: { ...FontStyles.bold, fontSize: FontSizes.h4, lineHeight: 23, color: Colors.textDark },
  faded: { opacity: 0.6 },
  rows: {
    marginHorizontal: 8,
    marginBottom: 4,
    paddingHorizontal: 8,
    borderRadius: 4,
    backgroundColor: Colors.primaryLight,
    boxShadow: '0 1px 2px #21212114',
  },
});

const NewsletterSection = ({ section }: { section: NewsletterSectionInfo }) => {
  const styles = useStyle(STYLE);
  // Worked out once for the section and handed to its rows, so title and rows fade together.
  const hasAccess = useSelector((state) => hasAccessToSection(section, state));
  const { title, brandImage, showBrandImage, isSubscriberOnly, newsletters } = section;
  // Has to follow the hooks, which React needs in the same order on each draw. An empty section
  // still has its place in the list's data, so the indexes from anchorIndex stay right.
  if (newsletters.length === 0) return null;
  // The image takes the title's place only when both its source and the flag are there. It then
  // carries the title as its label and isn't faded.
  return (
    <View>
      <View style={styles.header}>
        {brandImage && showBrandImage ? (
          <ImageComponent accessibilityLabel={title} height={24} resizeMode="contain" source={brandImage} />
        ) : (
          <Text
            accessibilityRole="header"
            style={[styles.title, !hasAccess && styles.faded]}
            testID={createIdFromPrefix(newsletterTestIds.NEWSLETTERS_SECTION_HEADER)}
          >
            {title}
          </Text>
        )}
      </View>
      <View style={styles.rows}>
        {newsletters.map((newsletter, index) => (
          <NewsletterItem
            hasAccess={hasAccess}
            isLast={index === newsletters.length - 1}
            isSubscriberOnly={isSubscriberOnly}
            key={`${newsletter.listId} ${newsletter.name}`}
            newsletter={newsletter}
          />
        ))}
      </View>
    </View>
  );
};

/**
 * Stands outside the component so that FlatList gets the same function on each draw.
 */
const renderSection = ({ item }: ListRenderItemInfo<NewsletterSectionInfo>) => <NewsletterSection section={item} />;

/** A link names a section by its title without spaces. One that names none means the first. */
const anchorIndex = (sections: NewsletterSectionInfo[], anchorTag: string) =>
  Math.max(
    0,
    sections.findIndex(({ title }) => title.replaceAll(' ', '').toLowerCase() === anchorTag.toLowerCase()),
  );

export const SectionList = ({ sections }: { sections: NewsletterSectionInfo[] }) => {
  const styles = useStyle(STYLE);
  const anchorTag = useSelector(getAnchorTag);
  const list = useRef<FlatList>(null);
  // Held in a ref because setting the timer mustn't cause a draw.
  const retry = useRef<ReturnType<typeof setTimeout>>(undefined);

  // The tag 'dailynews' finds the title 'Daily news'. An unknown tag gives -1, raised to 0, so at
  // least one section must exist; NewsletterContainer sees to that by not drawing an empty list.
  useEffect(() => {
    if (anchorTag) list.current?.scrollToIndex({ index: anchorIndex(sections, anchorTag), animated: true });
    // Without this a waiting retry could scroll to an index that belonged to the earlier tag or
    // sections.
    return () => clearTimeout(retry.current);
  }, [anchorTag, sections]);

  // Titles serve as keys and so must differ. Drawing all sections in the first batch makes a
  // failed scroll less likely.
  return (
    <FlatList
      contentContainerStyle={styles.list}
      data={sections}
      initialNumToRender={sections.length}
      keyExtractor={({ title }) => title}
      onScrollToIndexFailed={({ index, averageItemLength }) => {
        // With an average length of 300 and index 4 the list moves to 1200, which brings the
        // sections around the target to be drawn and measured.
        list.current?.scrollToOffset({ offset: averageItemLength * index, animated: true });
        // If this try fails too, the handler runs again and sets a new timer.
        retry.current = setTimeout(() => list.current?.scrollToIndex({ index, animated: true }), UNTIL_MEASURED);
      }}
      ref={list}
      renderItem={renderSection}
    />
  );
};
