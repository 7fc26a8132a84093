import { newspaperLogos, partnerLogos, publicationLogos, VisaMark } from './titles';
import {
  MasterCardMark,
  PlenvoLogo,
  ZentoraAltLogo,
  ZentoraElectionsLogo,
  ZentoraLogo,
  ZentoraMark,
  ZentoraSmallMark,
} from './zentora';

/** One mark for each site, partner and card brand. */
export const siteLogos = {
  zentora: ZentoraMark,
  zentorasmall: ZentoraSmallMark,
  visa: VisaMark,
  mastercard: MasterCardMark,
  ...publicationLogos,
  ...newspaperLogos,
  ...partnerLogos,
};

/** What screen headers show. The configuration may name any of them as the alternative one. */
export const headerLogos = {
  zentora: ZentoraLogo,
  zentoraAlt: ZentoraAltLogo,
  zentoraElections: ZentoraElectionsLogo,
  plenvo: PlenvoLogo,
};
export { drawing } from './drawing';
