import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { useDispatch, useSelector } from '../../core';
import { getStrings } from '../../core/config';
import { TabContainer } from '../../ui/ui';
import { syncBookmarks } from './actions';
import { Bookmarks } from './Bookmarks';

/** The reader's bookmarks, as one of the tabs or as a page of its own. */
export const BookmarksTab = () => {
  const dispatch = useDispatch();
  const isConnected = useSelector(({ network }) => network.isConnected);
  useFocusEffect(
    // biome-ignore lint/correctness/useExhaustiveDependencies: a connection that comes back brings the list up to date.
    useCallback(() => {
      dispatch(syncBookmarks());
    }, [dispatch, isConnected]),
  );
  return (
    <TabContainer>
      <Bookmarks />
    </TabContainer>
  );
};

BookmarksTab.navigationOptions = () => ({ title: getStrings().bookmarksTitle.join('') });
