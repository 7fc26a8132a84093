export { MultiLevelDropDownModal } from './MultiLevelDropDownModal';
export type { TreeItem } from './rows';
