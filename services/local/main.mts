// The group's backend on this machine: CONTROL_PORT=8110 node --import tsx services/local/main.mts
// GET http://127.0.0.1:8110/settings answers with everyone's addresses as soon as all of them listen.
// Without CONTROL_PORT, or where a port is taken, any free one serves: the last line printed names the address.
import type { Addresses } from '../../deployments/types';
import { createControl } from './control';
import type { SceneName } from './scenes';
import { createApp, listen } from './server';
import { setAddress, type World } from './twin';
import { twins } from './twins';

const controlPort = Number(process.env.CONTROL_PORT ?? 0);

// Ends with whoever started it and listens to it, also when that process is killed.
process.on('disconnect', () => process.exit());

const resets: ((scene: SceneName) => void | Promise<void>)[] = [];
const world: World = {
  scene: 'ordinary-day',
  addresses: { services: {}, sisterSites: {} } as unknown as Addresses,
  sections: twins.flatMap((twin) => twin.sections ?? []),
  seeded(make) {
    let data = make(world.scene);
    resets.push((scene) => {
      data = make(scene);
    });
    return () => data;
  },
  onReset: (action) => resets.push(action),
};
const control = createControl(world, async (scene) => {
  world.scene = scene;
  for (const reset of resets) await reset(scene);
});

const controlApp = await createApp({ crossOrigin: false });
control.routes(controlApp);

let wished = controlPort;
for (const twin of twins) {
  const app = await createApp({ sandboxedFrames: twin.sandboxedFrames });
  control.watch(app, twin.name);
  await twin.routes?.(app, world);
  twin.control?.(controlApp, world);
  for (const place of twin.at) {
    wished += 1;
    const port = await listen(app, controlPort && wished);
    setAddress(world.addresses, place, `http://127.0.0.1:${port}`);
  }
}

const address = `http://127.0.0.1:${await listen(controlApp, controlPort)}`;
console.log(`Services: ${address}/settings`);
process.send?.(address);
