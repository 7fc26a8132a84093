/*
 * Draws an embedded page according to its trimmed address: films go to the app's player, other
 * addresses beginning with http go to a web view, and the rest draw nothing.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Player, parseYoutubeId } from '../../../lib/zqvideo';
import { Element } from '../model/Element';
import { Web } from '../web/Web';

/** A page within the text. Films get the app's own player. */
export class IFrame extends Element {
  /**
   * Words between the tags never reach the text, since only the address decides what is drawn.
   */
  ignoreText = true;

  toNativeEl(): ReactNode {
    const address = (this.attrs.src ?? '').trim();
    if (parseYoutubeId(address)) {
      // The scope may hold no article; the player then gets an undefined id.
      const article = this.scope.getVariable('article') as { articleId?: string } | undefined;
      return (
        <View key={this.id} style={this.entry('videoContainer')}>
          <View style={this.entry('embeddedVideo')}>
            <Player articleId={article?.articleId} audioOnByDefault shouldAutoplay={false} url={address} />
          </View>
        </View>
      );
    }
    return address.startsWith('http') ? <Web key={this.id} src={{ uri: address }} title={this.attrs.title} /> : null;
  }
}
