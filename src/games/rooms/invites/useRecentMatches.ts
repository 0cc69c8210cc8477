import { useFocusEffect } from 'expo-router';
import { useCallback } from 'react';
import { useLoad } from '@/core/cache/useLoad';
import { RematchApi } from '../RematchApi';
import type { RematchMatch } from '../roomRecords';

const NONE: readonly RematchMatch[] = [];

/** The newest matches that can be played again. */
export function useRecentMatches(count = 3): readonly RematchMatch[] {
  const { data = NONE, silent } = useLoad('rematch:list', RematchApi.list);
  useFocusEffect(useCallback(() => void silent(), [silent]));
  return data.slice(0, count);
}
