/*
 * Draws a parsed table as rows of bordered boxes that can scroll sideways. Cells first become
 * slots, then columnWidths settles one width per column for all rows, which keeps boxes aligned
 * although each row is laid out by itself.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { baseStyles } from '../theme';
import type { Block, Cell } from './parseHtml';
import { columnWidths, placeCells } from './tableColumns';

interface Props {
  table: Cell[][];
  /** How wide the page is; a wider table scrolls sideways. */
  room: number;
  draw: (blocks: Block[], room: number) => ReactNode;
}

export function HtmlTable({ table, room, draw }: Props) {
  const rows = placeCells(table);
  const widths = columnWidths(rows, room);
  return (
    <ScrollView horizontal tabIndex={0} style={styles.table}>
      <View style={styles.rows}>
        {rows.map((row, at) => {
          let column = 0;
          return (
            <View key={at} style={styles.row}>
              {row.map(({ cell, columns }, slot) => {
                // Reading the slice's end also moves column on to where the next slot starts. With
                // widths 60, 80 and 90, a slot over two columns is 140 wide, and the next one
                // takes 90.
                const width = widths.slice(column, (column += columns)).reduce((sum, part) => sum + part, 0);
                return (
                  <View
                    key={slot}
                    style={[styles.cell, { width }, !!cell && styles.begun, cell?.isHead && styles.head]}
                  >
                    {cell && draw(cell.blocks, width - 2 * PADDING)}
                  </View>
                );
              })}
            </View>
          );
        })}
      </View>
    </ScrollView>
  );
}

const PADDING = 7;
const line = { borderColor: baseStyles.borderColor };

/**
 * Cells draw their left line and rows closes the right and bottom. Only a slot with a cell gets a
 * top line, so the lower part of a tall cell looks joined to it.
 */
const styles = StyleSheet.create({
  table: { marginVertical: 8, flexGrow: 0 },
  rows: { ...line, borderRightWidth: 1, borderBottomWidth: 1 },
  row: { flexDirection: 'row' },
  cell: { ...line, padding: PADDING, borderLeftWidth: 1 },
  begun: { borderTopWidth: 1 },
  head: { backgroundColor: baseStyles.bgColor },
});
