/*
 * Explains the owls in a window, then sends one across the level and saves the lesson only when
 * that owl is gone. The button sets isWindowHide and closes the window; LetOwlFly runs on closing
 * and spawns the owl only if that flag is set. Closed any other way, the lesson stays undone and
 * can be shown again. While the owl flies, isTutorialActive is set on the manager, and OnOwlGone
 * clears it.
 */
#include "game/core/scenes/InputManager.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/data/records/level/LevelBonuses.h"
#include "game/data/tuning/GameConsts.h"
#include "game/level/LevelView.h"
#include "game/level/bonuses/BonusBird.h"
#include "game/tutorials/legacy/TutorialManager.h"
#include "game/tutorials/legacy/TutorialType.h"
#include "game/tutorials/legacy/windows/TutorialBase.h"
#include "game/ui/framework/windows/IWindow.h"
#include "runtime/content/Content.h"
#include "runtime/object/SceneObject.h"

// Tells of the owls and then lets one fly. The lesson is over when that owl is gone.
class TutorialOwlKill : public TutorialBase {
  FIELDS(TutorialOwlKill, TutorialBase)

 public:
  void OnButtonClickHideWindow() override;
  void OnCreated() override;
  void OnStart() override;
  void OnFocus(bool focused) override;

 private:
  void LetOwlFly(UIWindowManager::IWindow&);
  static void SpawnOwl();
  static void OnOwlGone();
};

void TutorialOwlKill::OnButtonClickHideWindow() {
  ClickSoundPlay();
  HideAllWindows();
  HideSmallBanner();
  // Must come before Close, since LetOwlFly reads it.
  isWindowHide = true;
  InputManager::Instance().SetIsInputActive(true);
  Close();
}

void TutorialOwlKill::OnCreated() {
  TutorialBase::OnCreated();
  Closed.Add(this, &TutorialOwlKill::LetOwlFly);
}

void TutorialOwlKill::OnStart() {
  TutorialBase::OnStart();
  TutorialManager::Instance().isOwlKillTutorial = true;
}

void TutorialOwlKill::OnFocus(bool focused) {
  if (focused && !LoadingScreen::instance->IsLoading()) HideSmallBanner();
}

void TutorialOwlKill::LetOwlFly(UIWindowManager::IWindow&) {
  if (isWindowHide) SpawnOwl();
  background->SetEnabled(false);
  TutorialManager::Instance().isOwlKillTutorial = false;
}

void TutorialOwlKill::SpawnOwl() {
  Ref<SceneObject> model = Content::LoadTemplate("Bonuses/Owl");
  // Leaves before isTutorialActive is set; without an owl, nothing here would clear it again.
  if (!model || !model->Get<Logic::Additional::BonusBird>()) return;
  TutorialManager::Instance().isTutorialActive = true;
  auto owl = Copy(model, LevelView::ToWorld({1.1f, 0.7f}), {})->Get<Logic::Additional::BonusBird>();
  owl->durationFly = GameConsts::durationOwlFly;
  owl->IncrementOwlFly();
  // Bound to the owl being disabled, so it makes no difference how the bird leaves.
  owl->Disabled.Add(&OnOwlGone);
  owl->type = BonusType::Owl;
  owl->reward = Logic::Additional::BonusBird::RewardType::Card;
  owl->Initialize(Logic::Global::DataManager::instance->IsLeftHandControl() ? 1 : 0);  // the side as it is seen
}

void TutorialOwlKill::OnOwlGone() {
  // The owl can also go together with the scene, when the manager may no longer exist.
  if (!TutorialManager::instance) return;
  TutorialManager::instance->isTutorialActive = false;
  TutorialManager::instance->HideTutorial(TutorialType::TutorialOwlKill);
}
