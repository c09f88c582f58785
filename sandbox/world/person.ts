import type {menus} from './menus';

export type Person = {
  id: number;
  /** What he signs in with. */
  accounts: readonly string[];
  name: string;
  email: string;
  kind: 'staff' | 'auditor' | 'agent';
  department?: number;
  /** Where he is listed, too. */
  otherDepartments?: readonly number[];
  /**
   * His part in the business. "sells": with customers and visits; "reports": writes daily reports and no more;
   * without one he counts nowhere.
   */
  part?: 'leads' | 'sells' | 'reports' | 'supports' | 'channel' | 'local';
  /** Sees the department's figures, not only his own. */
  isLeader?: boolean;
  /** The departments that he may look at, where his own isn't all. */
  sees?: readonly number[];
  /** In the sales of local services: outside, inside, development, or its manager. */
  sequence?: 'OS' | 'IS' | 'BD' | 'BDM';
  /** The agent whom he works for. */
  agent?: number;
  roles: readonly {id: number; name: string}[];
  layout: 'common' | 'front_line' | 'channel' | 'local';
  menu: keyof typeof menus;
  isAdministrator?: boolean;
};
