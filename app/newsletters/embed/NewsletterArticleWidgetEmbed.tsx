/*
 * Finds the newsletter for an id, picks the look that the configuration sets for it, and gives
 * that look the press that signs up.
 */
import { useIsFocused } from '@react-navigation/native';
import { useConfig } from '../../core/config';
import { NewslettersCustomStyles } from '../customStyles';
import { type NewsletterWidgetInfo, useGetWidgetInfo, useNewsletterSignUp } from './hooks';
import { NewsletterDefaultComponent, VoterPledge } from './looks';

/**
 * Stands apart from the embed because its hooks need an `info` that exists, and hooks may not be
 * called conditionally.
 */
const Card = ({ info, newsletterId }: { info: NewsletterWidgetInfo; newsletterId: string }) => {
  const onPress = useNewsletterSignUp(info, useIsFocused());
  // An id without an entry gives undefined, which is not 0, so it gets the default look.
  const isPledge = useConfig().newslettersIdsCustomStyle?.[newsletterId] === NewslettersCustomStyles.VoterPledge;
  const Look = isPledge ? VoterPledge : NewsletterDefaultComponent;
  return <Look info={info} newsletterId={newsletterId} onPress={onPress} />;
};

/** Signs up for a newsletter from within an article. Nothing stands there for a list that no section holds. */
export const NewsletterArticleWidgetEmbed = ({ newsletterId }: { newsletterId: string }) => {
  const info = useGetWidgetInfo(newsletterId);
  return info ? <Card info={info} newsletterId={newsletterId} /> : null;
};
