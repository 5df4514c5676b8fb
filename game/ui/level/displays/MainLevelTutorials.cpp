// The finger that leads the player from one unused control to the next, and the tutorials of special levels.
#include "game/core/scenes/InitController.h"
#include "game/core/util/Helper.h"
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
namespace {

constexpr int noForcedSlot = 999;

bool IsUnusedControl(const Component* control, const std::string& key) {
  return control && control->object.IsActive() && !Saved::Has(key);
}

}  // namespace

void UIMainLevel::StartTutorial() {
  if (WeaponTestDriveManager::IsInTestDrive()) return;
  if (InitController::instance->levelType != LevelType::Bonus)
    tutorialsShow = StartRoutine(ShowControlTutorial());
  else if (InitController::instance->GetLevelIndex() == 0)
    StartRoutine(ShowBonusTutorial());
}

void UIMainLevel::ButtonClickName(std::string buttonName) {
  if (InitController::instance->levelType == LevelType::Bonus || WeaponTestDriveManager::IsInTestDrive()) return;
  auto isNamed = [&](const auto& control) { return control && control->Name() == buttonName; };
  if (!isNamed(projectileSlot) && !isNamed(skillButton) && !isNamed(shieldButton) && !isNamed(towerSpecialWeaponSlot))
    return;
  tutorialsShow.Stop();
  tutorialsShow = StartRoutine(ShowControlTutorial());
}

Routine UIMainLevel::ShowControlTutorial() {
  co_await Seconds(1.5f);
  if (!TutorialManager::instance) co_return;
  co_await While([] { return TutorialManager::instance->IsShowTutorail(); });

  if (projectileTutorialForceSlot != noForcedSlot) {
    co_await PointAtForcedSlot();
  } else if (projectileSlot && projectileSlot->SlotSetted() &&
             !Saved::Has(ControlHints::KeyOf(projectileSlot->Name()))) {
    ControlHints::ShowFinger(projectileSlot->transform.Position(), 1.5f, projectileSlot->Name());
    TutorialManager::instance->TutorialRequest(ControlHints::KeyOf(projectileSlot->Name()));
    co_await KeepFingerAboveNight();
  } else if (IsUnusedControl(shieldButton.Get(), ControlHints::shieldKey)) {
    if (!shieldButton->HoldsSelfRechargingShield())
      ControlHints::AttachFinger(*this, shieldButton->transform, ControlHints::shieldKey);
  } else if (IsUnusedControl(towerSpecialWeaponSlot.Get(), ControlHints::towerSpecialKey)) {
    ControlHints::AttachFinger(*this, towerSpecialWeaponSlot->transform, ControlHints::towerSpecialKey);
  } else if (skillButton && skillButton->IsHaveSkill()) {
    PointAtSkills();
  }
}

// An offer has just put a projectile there.
Routine UIMainLevel::PointAtForcedSlot() {
  int forced = projectileTutorialForceSlot;
  if ((forced == 0 || forced == 1) && forced < std::ssize(projectileControlSlots)) {
    if (Ref slot = projectileControlSlots[forced]; slot->SlotSetted()) {
      ControlHints::ShowFinger(slot->transform.Position(), 1.5f, slot->Name());
      co_await KeepFingerAboveNight();
    }
  }
  projectileTutorialForceSlot = noForcedSlot;
}

Routine UIMainLevel::KeepFingerAboveNight() {
  if (!DarkModeManager::instance || !DarkModeManager::instance->isDarkModeEnable) co_return;
  co_await Seconds(3.5f);
  TutorialManager::instance->SetFingerParameters(transform, 40);
}

void UIMainLevel::PointAtSkills() {
  const std::vector<Ref<Image>>& buttons = skillButton->skillBtns;
  std::string key = ControlHints::KeyOf(buttons.front()->Name());
  if (Saved::Has(key)) return;
  auto shown = std::ranges::find_if(buttons, [](const Ref<Image>& button) { return button->object.IsActive(); });
  Vector3 place = shown != buttons.end() ? (*shown)->transform.Position() : skillButton->transform.Position();
  ControlHints::AttachFinger(*this, buttons.front()->transform, key, place);
}

Routine UIMainLevel::ShowBonusTutorial() {
  co_await Seconds(1);
  if (TutorialManager::instance) TutorialManager::instance->ShowBonusLevelTutorial(buttonsForTutorial);
}

Routine UIMainLevel::ShowSecretLevelTutorial() {
  co_await Seconds(3);
  if (TutorialManager::instance && InitController::instance->levelType == LevelType::Secret)
    TutorialManager::instance->ShowTutorial(TutorialType::TutorialSecretLevelKillEnemy);
}

void UIMainLevel::CheckOwlTutorial() {
  Ref<TutorialManager> tutorials = TutorialManager::instance;
  if (!tutorials || Helper::IsActiveScene(SceneIndex::TankMode)) return;
  tutorials->isTutorialActive = tutorials->isOwlKillTutorial = false;
  InitController& game = *InitController::instance;
  if (game.levelType == LevelType::Simpl &&
      game.currentMapLevel >= SecretLevelManager::Instance().allowSecretLevelAfterLevel &&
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
  if (amountWindowOpen() <= 1) StartTutorial();
}

void UIMainLevel::ShowTutorialPanel() {
  tutorialPanelFade.Kill();
  tutorialPanel->SetActive(true);
  tutorialPanelFade = FadeTo(tutorialPanel->Get<Image>(), 0.3f, 0.5f);
}

void UIMainLevel::HideTutorialPanel() {
  tutorialPanelFade.Kill();
  tutorialPanelFade =
      FadeTo(tutorialPanel->Get<Image>(), 0, 0.5f).OnEnd([panel = tutorialPanel] { panel->SetActive(false); });
}

}  // namespace UICanvas::Window
