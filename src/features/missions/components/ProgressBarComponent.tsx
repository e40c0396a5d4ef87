import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CheckBadge } from '#/assets/illustrations/missionDrawings';
import { phonesOnly, silent } from '#/platform/screenReader';
import { GoalBar, goalBarLook, percentOf } from '#/ui/progress/GoalBar';
import { ProgressBarTimer, type ProgressBarTimerHandle } from '#/ui/progress/ProgressBarTimer';
import { FN, PS } from '#/ui/text/Text';
import { colors, inRow } from '#/ui/theme/theme';

type Props = {
  title?: string;
  /** Items counted. */
  level?: number;
  total?: number;
  /** A finished task fills its bar before it turns green. */
  animated?: boolean;
};

const RUN = { fromValue: 0, toValue: 100, duration: 2500 };

/** One task of a mission. */
export function ProgressBarComponent({ title, level = 0, total = 0, animated = false }: Props) {
  const timer = useRef<ProgressBarTimerHandle>(null);
  const [isCompletionShown, setCompletionShown] = useState(false);
  const isRunning = level === total && animated && !isCompletionShown;

  useEffect(() => {
    if (isRunning) void timer.current?.animate(RUN).then(() => setCompletionShown(true));
  }, [isRunning, total]);

  const isDone = level === total && !isRunning;
  const count = `${level} / ${total}`;
  const bar = { kind: 'task', label: title, style: styles.bar } as const;
  return (
    <View style={[styles.box, isDone ? styles.done : styles.open]}>
      <View style={styles.line}>
        {isDone && <CheckBadge width={24} height={24} />}
        {/* The same text with the same name once the bar has run, or a reader would tell the news again. */}
        <PS {...(animated && phonesOnly({ 'aria-label': `${title}, ${count}` }))} style={styles.title}>
          {title}
        </PS>
        {!isDone && <FN {...(animated && silent)}>{count}</FN>}
      </View>
      {isRunning && <ProgressBarTimer ref={timer} initialValue={0} {...goalBarLook(bar)} />}
      {!isRunning && !isDone && <GoalBar percent={percentOf(level, total)} {...bar} />}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { width: '100%', marginBottom: 8, paddingHorizontal: 12, borderRadius: 16 },
  done: { paddingVertical: 10, borderWidth: 1, borderColor: '#D3F3C3', backgroundColor: '#ECF8E3' },
  open: { gap: 4, paddingTop: 8, paddingBottom: 12, backgroundColor: colors.MAIN_BEIGE_100 },
  line: { ...inRow, gap: 8 },
  title: { flex: 1 },
  bar: { height: 12 },
});
