/*
 * Shows the text from rulesText in an alert sheet and discards the result.
 */
import type { ShopDrop } from '@/core/rest/apiShop';
import { sheet } from '@/ui/layers/sheet';
import { rulesText } from './dropTexts';

export const showRules = (rules?: string | null, caps?: ShopDrop): void => void sheet.alert('Drop rules', rulesText(rules, caps));
