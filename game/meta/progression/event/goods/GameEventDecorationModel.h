#pragma once
#include "game/data/customization/DecorationThemeData.h"
#include "runtime/content/Asset.h"

class DecorationModule;

namespace Logic::Global::GameEvents {
// After the event it takes the winter theme back from those who only had it on loan.
class GameEventDecorationModel : public Asset {
 public:
  static constexpr const char* c_SavedDecoration = "Christmas2021_SavedDecoration";  // the theme to give back

  DecorationTheme targetTheme = DecorationTheme::Winter;
  FIELDS(GameEventDecorationModel, Asset, targetTheme)

  void Initialize();
  void DelayedInitialize();
  void CheckDecorationPostEvent();
  void OnManualDecorationChange();  // the player's choice wins over the theme that was held back

 private:
  bool IsOnLoan() const;
  void Equip(DecorationTheme theme);

  Ref<DecorationModule> decorationModule;
};
}  // namespace Logic::Global::GameEvents
