#include "game/modes/tank/windows/ContinueButton.h"

#include "game/core/text/LocalizationManager.h"
#include "game/economy/currency/CurrencyDataLoader.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/modes/tankworld/models/TankModeModel.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"

void ContinueButton::Initialize() {
  const auto& settings = Logic::Global::GameMode::TankMode::TankModeManager::MainModel()->continueSettings;
  text->text = LocalizationManager::GetTextByKey("Continue") + " " + std::to_string(settings.Cost());
  icon->sprite = CurrencyDataLoader::GetCurrencyIcon(settings.Currency());
}

void ContinueButton::SetActive(bool flag) { button->object.SetActive(flag); }
