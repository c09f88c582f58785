import type {Role} from '@library/common/session';
import type {menus} from './menus';

export type Person = {
  id: number;
  /** The account names for signing in. */
  accounts: readonly string[];
  name: string;
  email: string;
  kind: 'staff' | 'auditor' | 'agent';
  department?: number;
  /** Further departments in whose lists the person appears. */
  otherDepartments?: readonly number[];
  /**
   * The person's part in the business. "sells": has customers and visits; "reports": only writes daily reports. A
   * person without a part is in no figures.
   */
  part?: 'leads' | 'sells' | 'reports' | 'supports' | 'channel' | 'local';
  /** A leader sees the figures of the whole department. */
  isLeader?: boolean;
  /** The departments that the person may see, if they aren't just the own one. */
  sees?: readonly number[];
  /** The job in the sales of local services: OS outside, IS inside, BD development, BDM its manager. */
  sequence?: 'OS' | 'IS' | 'BD' | 'BDM';
  /** The id of the agent for which the person works. */
  agent?: number;
  roles: readonly Role[];
  layout: 'common' | 'front_line' | 'channel' | 'local';
  menu: keyof typeof menus;
  isAdministrator?: boolean;
};
