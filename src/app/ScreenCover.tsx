import { NavigationContext } from '@react-navigation/native';
import { useContext } from 'react';
import { Header } from '@/components/page/Header';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { SafePage } from '@/components/page/SafePage';

/** Shows until a screen is there. Unless it is a tab, it has a back button already. */
export function ScreenCover() {
  const isTab = useContext(NavigationContext)?.getState().type === 'tab';
  return (
    <SafePage>
      {isTab ? null : <Header />}
      <LoadingOverlay loading />
    </SafePage>
  );
}
