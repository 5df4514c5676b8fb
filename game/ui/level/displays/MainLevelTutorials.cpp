// The finger that leads the player from one unused control to the next, and the tutorials of special levels.
#include "game/core/scenes/InitController.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/core/util/helper/Helper.h"
#include "game/level/night/DarkModeManager.h"
#include "game/meta/progression/WeaponTestDriveManager.h"
#include "game/meta/progression/secret/SecretLevelManager.h"
#include "game/tutorials/legacy/TutorialManager.h"
#include "game/ui/level/displays/UIMainLevel.h"
#include "game/ui/level/slots/ControlHints.h"
#include "game/ui/level/slots/LevelScene_ProjectileControlSlot.h"
#include "game/ui/level/slots/LevelScene_ShieldControlSlot.h"
#include "game/ui/level/slots/LevelScene_TowerSpecialControlSlot.h"
#include "game/ui/level/slots/UISkills.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/storage/Saved.h"

namespace UICanvas::Window {

// A test drive gets no hints, and a bonus level only when its index is 0. Other levels keep the
// routine's handle in tutorialsShow. It is called both when play begins and when the game resumes.
void UIMainLevel::StartTutorial() {
  if (WeaponTestDriveManager::IsInTestDrive()) return;
  if (InitController::instance->levelType != LevelType::Bonus)
    tutorialsShow = StartRoutine(ShowControlTutorial());
  else if (InitController::instance->GetLevelIndex() == 0)
    StartRoutine(ShowBonusTutorial());
}

Routine UIMainLevel::ShowBonusTutorial() {
  co_await Seconds(1);
  // The manager is looked up after the wait, as it may have gone in the meantime.
  if (TutorialManager::instance) TutorialManager::instance->ShowBonusLevelTutorial(buttonsForTutorial);
}

Routine UIMainLevel::ShowSecretLevelTutorial() {
  co_await Seconds(3);
  // The type is checked only now, so in other levels the routine waits and ends without effect.
  if (TutorialManager::instance && InitController::instance->levelType == LevelType::Secret)
    TutorialManager::instance->ShowTutorial(TutorialType::TutorialSecretLevelKillEnemy);
}

void UIMainLevel::CheckOwlTutorial() {
  Ref<TutorialManager> tutorials = TutorialManager::instance;
  if (!tutorials || Helper::IsActiveScene(SceneIndex::TankMode)) return;
  // Both flags are cleared even when the tutorial turns out not to be due, so nothing is left over
  // from an earlier level.
  tutorials->isTutorialActive = tutorials->isOwlKillTutorial = false;
  InitController& game = *InitController::instance;
  // Three things are needed: a campaign level, one at or past the map level that allows secret
  // levels, and cards for a secret level in it.
  if (game.levelType == LevelType::Simpl &&
      game.currentMapLevel >= SecretLevelManager::Instance().SecretLevelsData().allowSecretLevelAfterLevel &&
      game.IsLevelHaveSecretLevelCards(game.currentMapLevel))
    tutorials->ShowTutorial(TutorialType::TutorialOwlKill);
}

void UIMainLevel::HideFingers() {
  if (!TutorialManager::instance) return;
  TutorialManager::instance->HideFinger();
  TutorialManager::instance->HideBonusLevelFinger();
}

void UIMainLevel::OnGameEnded(bool) {
  if (TutorialManager::instance) TutorialManager::instance->HideBonusLevelFinger();
}

// The window that is just closing still counts.
void UIMainLevel::OnGameResumed() {
  // A count of 1 is the closing window itself. With another still open the count is 2, and the
  // hints wait for a later resume.
  if (amountWindowOpen() <= 1) StartTutorial();
}

}  // namespace UICanvas::Window
