/*
 * Puts the player's decoration right some time after the models start. Initialize only sets a
 * timer; DelayedInitialize then fetches the decoration module, on which the later methods rely,
 * and starts the check. The check either equips a saved theme or swaps a loaned event theme for
 * Summer.
 */
#include "game/meta/progression/event/goods/GameEventDecorationModel.h"

#include "game/data/customization/DecorationModule.h"
#include "game/data/customization/PlayerCustomization.h"
#include "game/meta/progression/event/GameEventsManager.h"
#include "runtime/storage/Saved.h"
#include "runtime/time/Tween.h"

namespace Logic::Global::GameEvents {
// By then the decorations have been read.
void GameEventDecorationModel::Initialize() {
  CallAfter(1, Clock::Real, GameEventsManager::instance, [self = Ref(this)] { self->DelayedInitialize(); });
}

void GameEventDecorationModel::DelayedInitialize() {
  decorationModule = PlayerCustomization::GetDecorationModule();
  // If one of the three is missing nothing changes, and the saved theme keeps its key for a later
  // run.
  if (decorationModule && decorationModule->SaveContainer() && GameEventsManager::MainModel())
    CheckDecorationPostEvent();
}

void GameEventDecorationModel::CheckDecorationPostEvent() {
  // A saved theme goes before the loan check. Its key is removed once it is equipped, so it is
  // given back a single time.
  if (Saved::Has(c_SavedDecoration)) {
    Equip(static_cast<DecorationTheme>(Saved::GetInt(c_SavedDecoration)));
    Saved::Remove(c_SavedDecoration);
  } else if (decorationModule->EquippedTheme() == targetTheme && IsOnLoan()) {
    Equip(DecorationTheme::Summer);
  }
}

bool GameEventDecorationModel::IsOnLoan() const {
  // Two cases count as a loan: the theme is for sale but not bought, or the player's level still
  // locks it. A theme that is neither for sale nor locked is the player's own.
  return (decorationModule->CanBePurchased(targetTheme) && !decorationModule->IsThemePurchased(targetTheme)) ||
         decorationModule->IsThemeLockedByLevel(targetTheme);
}

void GameEventDecorationModel::Equip(DecorationTheme theme) {
  decorationModule->EquipTheme(theme);
  decorationModule->SaveDecorations();
}

void GameEventDecorationModel::OnManualDecorationChange() { Saved::Remove(c_SavedDecoration); }
}  // namespace Logic::Global::GameEvents
