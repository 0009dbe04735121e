import { type PropsWithChildren, useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { logStyles } from './logStyles';

/** One entry of a log. A tap on its title shows the details. */
export function LogCard({ title, failed, children }: PropsWithChildren<{ title: string; failed: boolean }>) {
  const [expanded, setExpanded] = useState(false);
  return (
    <View style={logStyles.card}>
      <Pressable
        role="button"
        aria-label={title}
        aria-expanded={expanded}
        onPress={() => setExpanded(!expanded)}
        style={logStyles.row}
      >
        <Text style={[logStyles.title, failed && logStyles.failed]}>{title}</Text>
        <Text style={logStyles.text}>{expanded ? '−' : '+'}</Text>
      </Pressable>
      {expanded && children}
    </View>
  );
}
