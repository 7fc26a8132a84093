/*
 * Gathers what is needed to check push notifications on a device: the SDK's identifiers, the
 * configured project, the system permission and switches for hidden topics. The identifiers are
 * asked for asynchronously and kept in local state, while the project and the topics come from the
 * store.
 */
import { useEffect, useState } from 'react';
import { showAlert } from '../../../platform/alert';
import { notificationPermission } from '../../../platform/notificationPermission';
import { pushwoosh } from '../../../platform/push';
import { PushSelectors, togglePushSubscription } from '../../analytics';
import { redactError, useDispatch, useSelector } from '../../core';
import { ConfigSelectors } from '../../core/config';
import { Readout, Section, SwitchRow } from '../controls';
import { DebugButton } from '../DebugButton';

/** Asks the SDK once, and gives its answer as the text of a readout. */
const useAnswer = (ask: () => Promise<string>, absent: string) => {
  const [text, setText] = useState('loading...');
  useEffect(() => {
    // An empty answer and a failed request both end in the `absent` text, so the readout never
    // stays at "loading..." once the promise settles.
    ask().then(
      (answer) => setText(answer || absent),
      () => setText(absent),
    );
  }, [ask, absent]);
  return text;
};

const checkPermissions = async () => {
  // A failure is turned into a redacted value and shown in the same alert as an answer would be.
  const answer = await notificationPermission.request(['alert', 'badge', 'sound']).catch(redactError);
  showAlert('PN Permissions', JSON.stringify(answer, null, 4));
};

export const DebugPushSettings = () => {
  const dispatch = useDispatch();
  // The function is passed as it is because the effect depends on its identity; an arrow written
  // here would be new at each draw and ask the SDK again.
  const hwid = useAnswer(pushwoosh.getHwid, 'no device ID');
  const token = useAnswer(pushwoosh.getPushToken, 'no token');
  const settings = useSelector(ConfigSelectors.getPushConfig);
  const followed = useSelector(PushSelectors.getUserPushSubscriptions);
  // Needs `hidden` to be exactly true and an id to subscribe with: of {id: 'a', hidden: true},
  // {id: 'b'} and {hidden: true}, only the first gets a switch. Without configuration the list is
  // empty.
  const hiddenTopics = settings?.subscriptions?.filter((topic) => topic?.hidden === true && topic.id) ?? [];
  return (
    <Section heading="Push Notifications">
      <Readout label="Pushwoosh HWID" value={hwid} />
      <Readout label="Pushwoosh Token" value={token} />
      <Readout label="Pushwoosh App Id" value={settings?.pushwooshAppId} />
      <Readout label="Pushwoosh Project" value={settings?.pushwooshProjectNumber} />
      <DebugButton analyticsName="debug_check_notification_permissions" onPress={checkPermissions}>
        Check Permissions
      </DebugButton>
      {hiddenTopics.map(({ id, name }) => (
        <SwitchRow
          key={id}
          label={name ?? id}
          onValueChange={() => dispatch(togglePushSubscription({ id }))}
          value={Boolean(followed?.[id])}
        />
      ))}
    </Section>
  );
};
