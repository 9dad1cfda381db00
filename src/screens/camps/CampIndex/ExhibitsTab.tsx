import { ExhibitList } from '../parts/ExhibitList';

import type { TabProps } from './tabs';

/** 展示区: what the assistants show the class. */
export const ExhibitsTab = ({ campId, isOpen }: TabProps) => <ExhibitList campId={campId} paused={!isOpen} />;
