/*
 * Sets posts on the feed's timeline: a row with an icon and a time, and below it the vertical line
 * with the post's box. The items differ in icon and box style and leave the rest to OnTimeline,
 * which passes the remaining properties on to the stamp.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { ZQUtils } from '../../core';
import { Icons, useStyle } from '../../ui';
import { GeneralIcon, hasGeneralIcon } from '../../ui/icons/general/ui';
import { Icon } from '../../ui/ui';
import { Line } from './pieces';
import { ITEMS_STYLE as STYLE } from './style';

export interface StampOptions {
  /** The date is a text to show as it is, such as "Lap 12". */
  isFormattedDate?: boolean;
  removeTimeIcon?: boolean;
}

interface FrameProps {
  /**
   * Goes through getTimeStamp, unless isFormattedDate is set.
   */
  date?: string;
  children: ReactNode;
}

const IconAndTimeStamp = (props: StampOptions & { date?: string; iconName: string; iconSize?: number }) => {
  const { date, iconName, iconSize = 16, isFormattedDate, removeTimeIcon } = props;
  const styles = useStyle(STYLE);
  const { color, marginLeft } = styles.icon;
  // The bullet comes from the interface's icon set and is drawn at 8 whatever iconSize says. Other
  // names are looked up in the general set; one that it lacks gives no icon, and the time still
  // shows.
  const kindIcon = () => {
    if (iconName === Icons.bullet) return <Icon name={Icons.bullet} size={8} style={styles.bullet} />;
    if (!hasGeneralIcon(iconName)) return null;
    return <GeneralIcon color={String(color)} name={iconName} size={iconSize} style={{ marginLeft }} />;
  };
  return (
    <View style={styles.stampRow}>
      {kindIcon()}
      {removeTimeIcon ? null : <Icon name={Icons.icon_time} size={12} style={styles.icon} />}
      <Text style={styles.timeStamp}>{isFormattedDate ? date : ZQUtils.getTimeStamp(date, true)}</Text>
    </View>
  );
};

interface OnTimelineProps extends FrameProps, StampOptions {
  iconName: string;
  box: 'textCard' | 'twitterBody' | 'embedBody';
}

/**
 * The inner View limits the line to the box's height, without the stamp row. The line comes first,
 * so the box is painted over it.
 */
const OnTimeline = ({ box, children, ...stamp }: OnTimelineProps) => (
  <View>
    <IconAndTimeStamp {...stamp} />
    <View>
      <Line top={4} />
      <View style={useStyle(STYLE)[box]}>{children}</View>
    </View>
  </View>
);

/**
 * box and iconName stand after the spread, so no property from outside replaces them.
 */
export const TextItem = (props: FrameProps & StampOptions) => (
  <OnTimeline {...props} box="textCard" iconName={Icons.bullet} />
);
export const TwitterItem = (props: FrameProps) => <OnTimeline {...props} box="twitterBody" iconName="twitter" />;

const EmbedItem = ({ icon = 'puzzle', ...props }: FrameProps & { icon?: string }) => (
  <OnTimeline {...props} box="embedBody" iconName={icon} />
);
export const YouTubeItem = (props: FrameProps) => <EmbedItem {...props} icon="youtube" />;
export const InstagramItem = (props: FrameProps) => <EmbedItem {...props} icon="instagram" />;
export const SoundcloudItem = (props: FrameProps) => <EmbedItem {...props} icon="soundcloud" />;
