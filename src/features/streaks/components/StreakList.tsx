import { StyleSheet, View } from 'react-native';
import type { StreakRecord } from '../streaksSlice';
import { StreakCard } from './StreakCard';

export const StreakList = ({ streaks }: { streaks: StreakRecord[] }) => (
  <View style={styles.list}>
    {streaks.map((streak) => (
      <StreakCard key={streak.id} streak={streak} />
    ))}
  </View>
);

const styles = StyleSheet.create({ list: { width: '100%', gap: 16 } });
