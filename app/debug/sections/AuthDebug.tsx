/*
 * Shows the decoded token of the signed-in reader and can put an invalid text in its place. The
 * details stay hidden until asked for, and they are drawn from the auth object, while the store
 * only tells whether there is a reader.
 */
import { useState } from 'react';
import { showAlert } from '../../../platform/alert';
import type { IdTokenResult } from '../../../platform/identity';
import { authTokenUpdated, expireUser, getUser, KorvaneAuth } from '../../auth';
import { dispatch, getState, useSelector } from '../../core';
import { Note, Readout, Row, Section, SubHeading } from '../controls';
import { DebugButton } from '../DebugButton';

/** Requests carry this text until an effect needs a fresh token, and asks for one. */
const expireAuthToken = () => {
  // The order matters: the second dispatch reads the user from the state that this one leaves
  // behind.
  dispatch(expireUser());
  dispatch(authTokenUpdated('expired-token', getUser(getState())));
  showAlert('Token Expired');
};

/**
 * One readout for each property; a nested value, such as a list among the claims, appears as JSON.
 */
const readouts = (record: object) =>
  Object.entries(record).map(([name, value]) => <Readout key={name} label={name} value={value} />);

const TokenDetails = ({ result }: { result: IdTokenResult }) => {
  // Whoever has the encoded token is the reader: it is never shown.
  const { token: _token, ...harmless } = result;
  // The claims get readouts of their own, yet stay in `harmless`, so the JSON at the end holds
  // them as well.
  const { claims, ...fields } = harmless;
  return (
    <>
      <SubHeading>Token Info</SubHeading>
      {readouts(fields)}
      <SubHeading>Claims</SubHeading>
      {readouts(claims)}
      <SubHeading>Token JSON</SubHeading>
      <Readout hidesLabel label="Token JSON" value={harmless} />
    </>
  );
};

export const AuthDebug = () => {
  // Nothing here sets it back to false. After a sign-out the open details draw nothing, and they
  // fill again when a reader with a token returns.
  const [showAuthToken, setShowAuthToken] = useState(false);
  // The token isn't in the store, but changes with the reader who is.
  const jwtToken = useSelector(getUser) ? KorvaneAuth.jwtToken : null;
  return (
    <Section heading="Auth">
      <SubHeading>{`UserType: ${jwtToken?.claims.zq_userType ?? ''}`}</SubHeading>
      <Row label="Expire Token">
        <DebugButton analyticsName="DebugUI_expireToken" onPress={expireAuthToken}>
          Expire
        </DebugButton>
      </Row>
      {showAuthToken ? (
        jwtToken && <TokenDetails result={jwtToken} />
      ) : (
        <Row label="Token Info">
          {jwtToken ? (
            <DebugButton analyticsName="DebugUI_authJWt" onPress={() => setShowAuthToken(true)}>
              Show
            </DebugButton>
          ) : (
            <Note>No auth token</Note>
          )}
        </Row>
      )}
    </Section>
  );
};
