/*
 * Labels a button with the localized word for going on, the price and the currency's icon.
 * Initialize reads them once from the continue settings of the tank mode's main model, which must
 * exist by then; a later change of the price shows only after another call.
 */
#include "game/core/text/LocalizationManager.h"
#include "game/economy/currency/CurrencyDataLoader.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/modes/tankworld/models/TankModeModel.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/object/Component.h"

// A button that names what it costs to go on with a new tank.
struct ContinueButton {
  Ref<::Button> button;
  Ref<Text> text;
  Ref<Image> icon;
  RECORD(button, text, icon)

  Ref<::Button> Button() const { return button; }
  void Initialize();
  void SetActive(bool flag);
};

void ContinueButton::Initialize() {
  const auto& settings = Logic::Global::GameMode::TankMode::TankModeManager::MainModel()->continueSettings;
  // A cost of 50 gives the word, a space and "50".
  text->text = LocalizationManager::GetTextByKey("Continue") + " " + std::to_string(settings.Cost());
  icon->sprite = CurrencyDataLoader::GetCurrencyIcon(settings.Currency());
}

void ContinueButton::SetActive(bool flag) { button->object.SetActive(flag); }
