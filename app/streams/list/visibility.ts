import { createContext, type ReactNode, useContext, useEffect } from 'react';
import { createLogger } from '../../core';

const logger = createLogger('ArticleStream');

type Listener = (isVisible: boolean) => void;

interface VisibilityChannel {
  /** A second listener under the same id takes the first one's place. */
  registerVisibilityListener: (id: string, listener: Listener) => void;
  removeVisibilityListener: (id: string) => void;
}

/** Whether the reader is looking at the list. For rows that do something only then, such as the market indicators. */
export const StreamIsActiveContext = createContext(false);

/** Through it a row learns that it has come into sight; null outside any list. */
export const VisibilityContext = createContext<VisibilityChannel | null>(null);

/** The list's side: tells each row once it is looked at, or keeps the last value until then. */
export const createVisibilityChannel = () => {
  const listeners = new Map<string, Listener>();
  const pending = new Map<string, boolean>();

  const channel: VisibilityChannel = {
    registerVisibilityListener: (id, listener) => {
      logger.log('register', id);
      listeners.set(id, listener);
    },
    removeVisibilityListener: (id) => {
      logger.log('unregister', id);
      listeners.delete(id);
    },
  };

  return {
    channel,
    report: (id: string, isVisible: boolean, isActive: boolean) => {
      logger.log(id, isVisible);
      const listener = isActive ? listeners.get(id) : undefined;
      if (listener) listener(isVisible);
      else pending.set(id, isVisible);
    },
    /** The list is looked at now: whoever waits is told. */
    deliver: () => {
      for (const [id, isVisible] of [...pending]) {
        const listener = listeners.get(id);
        if (!listener) continue;
        pending.delete(id);
        listener(isVisible);
      }
    },
  };
};

interface VisibilityListenerProps {
  id: string;
  visibilityChange: Listener;
  children?: ReactNode;
}

/** Tells `visibilityChange` when the row with this id comes into sight. */
export const VisibilityListener = ({ id, visibilityChange, children }: VisibilityListenerProps) => {
  const channel = useContext(VisibilityContext);
  useEffect(() => {
    if (!channel) {
      console.warn(`component with ID ${id} is not within a VisibilityContext provider. Context is null`);
      return;
    }
    channel.registerVisibilityListener(id, visibilityChange);
    return () => channel.removeVisibilityListener(id);
  }, [channel, id, visibilityChange]);
  return children;
};
