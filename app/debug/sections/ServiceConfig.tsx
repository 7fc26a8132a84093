/*
 * Lets each REST service be pointed at another environment. ApiManager holds the real choice, and
 * the local state mirrors it so that the chips redraw.
 */
import { useState } from 'react';
import { Api, ApiManager, Env, EnvMap } from '../../framework';
import { Chips, Label, Section } from '../controls';

const Service = ({ name, api }: { name: string; api: Api }) => {
  const [current, setCurrent] = useState(() => ApiManager.getApiEnv(api));
  const choose = (env: Env) => {
    ApiManager.setApiEnv(api, env);
    // Read back from the manager, so the marked chip is the environment it really uses.
    setCurrent(ApiManager.getApiEnv(api));
  };
  // Leaves out environments for which EnvMap has no entry for this service.
  const reachable = Object.entries(Env).filter(([, env]) => EnvMap[api][env]);
  return (
    <>
      <Label>{name}</Label>
      <Chips choices={reachable} current={current} name={name} onPress={choose} />
    </>
  );
};

export const ServiceConfig = () => (
  <Section heading="Rest Services">
    {Object.entries(Api).map(([name, api]) => (
      <Service api={api} key={api} name={name} />
    ))}
  </Section>
);
