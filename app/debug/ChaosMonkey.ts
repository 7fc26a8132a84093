import { deployment } from '../../deployments';
import { type Cut, cutRequests } from '../../services/http';
import { withoutSecretParameters } from '../core';

/** While it is on, a share of the app's requests to the group's services fail as if the connection had dropped. */
class RequestKiller {
  /** From 0 to 1. */
  killPercentage = 0.25;
  private unhook?: () => void;

  get enabled() {
    return Boolean(this.unhook);
  }

  set enabled(isOn: boolean) {
    console.log('ChaosMonkey:enabled', isOn);
    this.unhook?.();
    this.unhook = isOn ? cutRequests(this.killRequests) : undefined;
  }

  private readonly killRequests: Cut = ({ url }) => {
    const isChosen = url.includes(deployment.groupDomain) && Math.random() < this.killPercentage;
    if (isChosen) console.log('KILLING:', withoutSecretParameters(url));
    return isChosen;
  };
}

export const ChaosMonkey = new RequestKiller();
