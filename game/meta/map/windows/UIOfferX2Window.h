#pragma once
#include "game/ui/framework/windows/AWindowBase.h"

class Button;

// Offers doubled gold before two of the tank's levels, once each.
class UIOfferX2Window : public AWindowBase {
 public:
  static constexpr const char* PrefsSaveKey = "UIOfferX2Window-prefs-save-key-";
  static constexpr int LevelsToShow[] = {9, 17};  // from 1

  Ref<Button> close, buy;
  FIELDS(UIOfferX2Window, AWindowBase, close, buy)

  static bool CanShow();
  void SaveOfferProposed();
  void OnBuyClicked();

  void OnCreated() override;

 protected:
  void InternalBack() override;

 private:
  static std::string KeyOfThisLevel();
};
