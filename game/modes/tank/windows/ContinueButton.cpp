#include "game/modes/tank/windows/ContinueButton.h"

@LocalizationManager CurrencyDataLoader TankModeManager TankModeModel Button Image Text

void ContinueButton::Initialize() {
  const auto& settings = Logic::Global::GameMode::TankMode::TankModeManager::MainModel()->continueSettings;
  text->text = LocalizationManager::GetTextByKey("Continue") + " " + std::to_string(settings.Cost());
  icon->sprite = CurrencyDataLoader::GetCurrencyIcon(settings.Currency());
}

void ContinueButton::SetActive(bool flag) { button->object.SetActive(flag); }
