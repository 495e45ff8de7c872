import { useEffect, useEffectEvent, useRef } from 'react';
import { AppState, Linking, View } from 'react-native';
import { WebView } from 'react-native-webview';
import { appCode } from '../edition';
import { os } from '../os';
import { buildPage, YOUTUBE } from './page';
import type { YouTubeEvent, YouTubeProps } from './types';
import { usePlayer, type Command } from './usePlayer';

/** YouTube plays nothing for a page that passes for its own, and wants to hear the app's id. */
const PAGE = `https://${appCode.toLowerCase()}`;

const isInFront = () => AppState.currentState === 'active';

/** YouTube's own player, with its controls. */
export function YouTube(props: YouTubeProps) {
  const { videoId, paused, style } = props;
  const page = useRef<WebView>(null);
  const command: Command = (name, seconds = 0) =>
    page.current?.injectJavaScript(`command("${name}", ${seconds}); true;`);
  const tell = usePlayer(props, command);

  // Android stops a page in the background. The video goes on when the app is back.
  const goOn = useEffectEvent(() => {
    if (!paused) command('play');
  });
  useEffect(() => {
    if (os !== 'android') return;
    const subscription = AppState.addEventListener('change', () => isInFront() && goOn());
    return () => subscription.remove();
  }, []);
  const onMessage = (event: YouTubeEvent) => {
    if (event === 'paused' && os === 'android' && !isInFront()) return;
    tell(event);
  };
  return (
    <View style={style}>
      <WebView
        ref={page}
        source={{ html: buildPage(videoId, YOUTUBE), baseUrl: PAGE }}
        onMessage={({ nativeEvent }) => onMessage(nativeEvent.data as YouTubeEvent)}
        // The page itself stays; links in it open outside the app.
        onShouldStartLoadWithRequest={({ url, isTopFrame }) => {
          if (!isTopFrame || url === 'about:blank' || url === PAGE || url === `${PAGE}/`) return true;
          void Linking.openURL(url).catch(() => undefined);
          return false;
        }}
        allowsInlineMediaPlayback
        allowsFullscreenVideo
        mediaPlaybackRequiresUserAction={false}
        scrollEnabled={false}
        style={{ backgroundColor: 'black' }}
      />
    </View>
  );
}
