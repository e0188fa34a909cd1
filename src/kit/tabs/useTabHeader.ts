import { useEffect, useEffectEvent, useState } from 'react';
import type { TabHeaderProps } from './TabHeader';

/** The chosen tab: the first one without a press, and again whenever the owner names another. */
export function useTabHeader({ initialTab = 0, onTabChanged }: Omit<TabHeaderProps, 'tabMenu'>) {
  const [activeTab, setActiveTab] = useState(initialTab);
  const [lastInitial, setLastInitial] = useState(initialTab);
  if (initialTab !== lastInitial) {
    setLastInitial(initialTab);
    setActiveTab(initialTab);
  }

  const tell = useEffectEvent((id: number) => onTabChanged(id));
  useEffect(() => tell(initialTab), [initialTab]);

  const handleTabChange = (id: number) => {
    setActiveTab(id);
    onTabChanged(id);
  };

  return { activeTab, handleTabChange };
}
