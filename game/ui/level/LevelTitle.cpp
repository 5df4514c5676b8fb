/*
 * Names the level in play from its kind and a localized word, followed by a number for all kinds
 * but the test drive.
 */
#include "game/ui/level/LevelTitle.h"

#include "game/core/scenes/InitController.h"
#include "game/core/text/LocalizationManager.h"
#include "game/meta/progression/secret/SecretLevelManager.h"

std::string LevelTitle(const LevelTitleKeys& keys) {
  auto numbered = [](const char* key, int index) {
    // Indices start at zero, so index 2 is shown as 3.
    return LocalizationManager::GetTextByKey(key) + " " + std::to_string(index + 1);
  };
  const InitController& game = *InitController::instance;
  switch (game.levelType) {
    case LevelType::Bonus: return numbered(keys.bonus, game.GetLevelIndex());
    case LevelType::Secret: return numbered(keys.secret, SecretLevelManager::Instance().GetIndexSecretLevel());
    case LevelType::WeaponTestDrive: return LocalizationManager::GetTextByKey(keys.testDrive);
    default: return numbered(keys.day, game.GetLevelIndex());
  }
}
