/*
 * Opens the tank's endless mode, or offers to unlock it while the mode is locked. The lock itself
 * belongs to the endless model; this button stores only two facts about its chains, whether their
 * fall has started and whether it has been seen to the end. CheckButtonStatus derives the chains'
 * visibility from all three and runs again on enabling, on a forced unlock, after a savegame load
 * and when the animation ends. ChainUnlockOpen starts the fall by name, and its callback waits in
 * chainCallback until the listener reports the end.
 */
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InitController.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/core/sound/SoundsManager.h"
#include "game/modes/tankworld/models/TankModeEndlessModel.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/ui/framework/widgets/notices/UINotificationAnimListener.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "game/ui/framework/windows/animations/ChainUnlockOpen.h"
#include "game/ui/level/windows/UITankEndlessModeUnlocker.h"
#include "runtime/animation/Animator.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/object/SceneObject.h"
#include "runtime/storage/Saved.h"

// The button of the tank's endless road. While it wears chains, it offers to take them off for an advert.
class UILockedChainButton : public Component {
 public:
  Ref<Button> button;
  // Has to equal the name sent with launchChainAnimation. It is also part of the saved keys, so a
  // new name starts with no stored facts.
  std::string buttonName;
  Ref<Animator> animChainsOnButton;
  Ref<UINotificationAnimListener> callback;  // tells that the chains have fallen
  Ref<Text> label;
  FIELDS(UILockedChainButton, Component, button, buttonName, animChainsOnButton, callback, label)

  bool IsButtonLocked() const;
  bool IsAlreadyPlayed() const;
  void SetIsAlreadyPlayed(bool played);
  bool AnimationStarted() const;
  void SetAnimationStarted(bool started);
  void CheckButtonStatus();
  void PlayAnimation(std::function<void()> onEnded);

  void OnCreated() override;
  void OnEnabled() override;
  void OnDisabled() override;

 private:
  // With buttonName "Tank" and the fact "Opened" this gives "ChainButton_Tank_Opened", so buttons
  // with different names keep separate facts.
  std::string Key(const std::string& fact) const { return "ChainButton_" + buttonName + "_" + fact; }
  void OnClicked() { LoadEndlessMode(); }
  void LoadEndlessMode();
  void OnLaunchChainAnimation(const std::string& name, std::function<void()> onEnded);
  void AnimatorCallback();
  void OnSavegameLoaded();

  std::function<void()> chainCallback;
};

using UIWindowManager::Adapters::Animations::Implementation::ChainUnlockOpen;

namespace {
Ref<TankModeEndlessModel> EndlessRoad() {
  return Logic::Global::GameMode::TankMode::TankModeManager::EndlessModeModel();
}
}  // namespace

void UILockedChainButton::OnCreated() { button->clicked.Add(this, &UILockedChainButton::OnClicked); }

void UILockedChainButton::OnEnabled() {
  // The animator stays off until PlayAnimation, so that chains merely on show do not begin to
  // fall.
  animChainsOnButton->SetEnabled(false);
  EventManager::savegameLoaded.Add(this, &UILockedChainButton::OnSavegameLoaded);
  ChainUnlockOpen::launchChainAnimation.Add(this, &UILockedChainButton::OnLaunchChainAnimation);
  EndlessRoad()->ForceUnlocked.Add(this, &UILockedChainButton::CheckButtonStatus);
  CheckButtonStatus();
  if (label) label->text = std::to_string(EndlessRoad()->unlockedWhenLevelOpened);
  callback->onAnimationEnded.Add(this, &UILockedChainButton::AnimatorCallback);
}

void UILockedChainButton::OnDisabled() {
  EventManager::savegameLoaded.Remove(this, &UILockedChainButton::OnSavegameLoaded);
  ChainUnlockOpen::launchChainAnimation.Remove(this, &UILockedChainButton::OnLaunchChainAnimation);
  // The model and the listener are looked at again here because either may be gone by the time the
  // button is disabled.
  if (EndlessRoad()) EndlessRoad()->ForceUnlocked.Remove(this, &UILockedChainButton::CheckButtonStatus);
  if (callback) callback->onAnimationEnded.Remove(this, &UILockedChainButton::AnimatorCallback);
}

bool UILockedChainButton::IsButtonLocked() const { return !EndlessRoad()->IsUnlocked(); }
bool UILockedChainButton::IsAlreadyPlayed() const { return Saved::GetInt(Key("Opened")) == 1; }
void UILockedChainButton::SetIsAlreadyPlayed(bool played) { Saved::SetInt(Key("Opened"), played); }
bool UILockedChainButton::AnimationStarted() const { return Saved::GetInt(Key("AnimationStarted")) == 1; }
void UILockedChainButton::SetAnimationStarted(bool started) { Saved::SetInt(Key("AnimationStarted"), started); }

// Only the menu announces an open mode, so only there do its chains wait for that.
void UILockedChainButton::CheckButtonStatus() {
  bool awaitsNotice = !IsAlreadyPlayed() && IsActiveScene(SceneIndex::MainScene);
  // A started fall outranks the rest and keeps the chains off, even if the game was closed halfway
  // through. Otherwise an unlocked mode not yet announced shows chains in the main scene and none
  // elsewhere.
  animChainsOnButton->object.SetActive(!AnimationStarted() && (IsButtonLocked() || awaitsNotice));
}

void UILockedChainButton::OnLaunchChainAnimation(const std::string& name, std::function<void()> onEnded) {
  if (name == buttonName) PlayAnimation(std::move(onEnded));
}

void UILockedChainButton::PlayAnimation(std::function<void()> onEnded) {
  SetAnimationStarted(true);
  chainCallback = std::move(onEnded);
  // Needed even though the started flag is already stored: by that flag CheckButtonStatus would
  // hide the chains, and the animation has to be seen.
  animChainsOnButton->object.SetActive(true);
  animChainsOnButton->SetEnabled(true);
}

void UILockedChainButton::AnimatorCallback() {
  // Stored before the check, which reads it. The callback comes last, when the chains are already
  // settled, and is emptied first so that it runs once.
  SetIsAlreadyPlayed(true);
  CheckButtonStatus();
  if (auto pending = std::exchange(chainCallback, nullptr)) pending();
}

void UILockedChainButton::OnSavegameLoaded() {
  // A mode open in the loaded save counts as announced, while a locked one is marked unplayed so
  // that its opening can still be announced.
  SetIsAlreadyPlayed(!IsButtonLocked());
  CheckButtonStatus();
}

void UILockedChainButton::LoadEndlessMode() {
  if (!IsButtonLocked()) {
    SoundsManager::PlaySound("Click");
    return InitController::instance->LoadTankEndlessMode();
  }
  SoundsManager::PlaySound("LockClick");
  WindowManager::CreateWindowImmediate(WindowHandler::TankEndlessModeUnlocker, [](UITankEndlessModeUnlocker& window) {
    // The unlocking callback captures nothing and looks the model up when it runs, so it does not
    // depend on this button still being there.
    window.Initialize(EndlessRoad()->unlockedWhenLevelOpened, [] { EndlessRoad()->Unlock(); });
  });
}
