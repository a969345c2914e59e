import { NavigationContext } from '@react-navigation/native';
import { useContext } from 'react';
import { Header } from '@/components/page/Header';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { SafePage } from '@/components/page/SafePage';

/** Stands in for a screen that is still to come. Where there is a way back, it is open. */
export function ScreenCover() {
  const isTab = useContext(NavigationContext)?.getState().type === 'tab';
  return (
    <SafePage>
      {isTab ? null : <Header />}
      <LoadingOverlay loading />
    </SafePage>
  );
}
