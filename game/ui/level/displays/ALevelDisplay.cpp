/*
 * Reacts to events during a level: it shows kill popups, boss fades, the tutorial panel and finger
 * hints, and opens the donation window. Subscriptions last from OnEnabled to OnDisabled. A press
 * on a known control restarts one delayed routine, which waits out a running tutorial and then
 * picks a single control to point at. Saved keys rule out controls that need no hint any more, and
 * projectileTutorialForceSlot overrides the choice. Boss fades also switch the game's input off
 * and on, so a show needs its hide.
 */
#include "game/ui/level/displays/ALevelDisplay.h"

#include "game/combat/effects/EffectManager.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/InitController.h"
#include "game/core/scenes/InputManager.h"
#include "game/core/text/LocalizationManager.h"
#include "game/data/progress/DataManager.h"
#include "game/level/LevelLogic.h"
#include "game/level/LevelProjectileControll.h"
#include "game/level/night/DarkModeManager.h"
#include "game/level/statistics/StatisticController.h"
#include "game/meta/progression/WeaponTestDriveManager.h"
#include "game/monetisation/currencyshop/UIDonationPanel.h"
#include "game/tutorials/legacy/TutorialManager.h"
#include "game/ui/framework/windows/WindowHandler.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "game/ui/level/slots/ControlHints.h"
#include "game/ui/level/slots/LevelScene_ProjectileControlSlot.h"
#include "game/ui/level/slots/LevelScene_ShieldControlSlot.h"
#include "game/ui/level/slots/LevelScene_TowerSpecialControlSlot.h"
#include "game/ui/level/slots/UISkills.h"
#include "runtime/animation/Animator.h"
#include "runtime/canvas/Canvas.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/graphics/Camera.h"
#include "runtime/input/Screen.h"
#include "runtime/storage/Saved.h"

namespace UICanvas::Window {
namespace {
using Logic::Global::StatisticController;
constexpr int tallBossKind = 1, wormBossKind = 2;
// Has to stay outside the slot indices 0 and 1, which PointAtForcedSlot accepts.
constexpr int noForcedSlot = 999;
}  // namespace

// The handlers added here have their removal in OnDisabled; a new one belongs in both lists.
void ALevelDisplay::OnEnabled() {
  EventManager::buttonClickName.Add(this, &Self::ButtonClickName);
  EventManager::tutorialShow.Add(this, &Self::ShowTutorialPanel);
  EventManager::tutorialHide.Add(this, &Self::HideTutorialPanel);
  EventManager::bossShowEffect.Add(this, &Self::ShowBossFade);
  EventManager::bossHideffect.Add(this, &Self::HideBossFade);
}

void ALevelDisplay::OnDisabled() {
  EventManager::buttonClickName.Remove(this, &Self::ButtonClickName);
  EventManager::tutorialShow.Remove(this, &Self::ShowTutorialPanel);
  EventManager::tutorialHide.Remove(this, &Self::HideTutorialPanel);
  EventManager::bossShowEffect.Remove(this, &Self::ShowBossFade);
  EventManager::bossHideffect.Remove(this, &Self::HideBossFade);
  BossFadeTween.Kill();
  multiKillPopupText.clear();  // hidden for a continue, it would wait for this one's end for good
}

// Hides the drawing alone: the object stays active, so its subscriptions and routines go on.
void ALevelDisplay::SetCanvasEnabled(bool on) { Get<Canvas>()->SetEnabled(on); }

void ALevelDisplay::SetPopupText(const std::string& text) { popupTextStartWinLevel->Get<Text>()->text = text; }

void ALevelDisplay::PlayPopup(const std::string& state) {
  popupTextStartWinLevel->SetActive(true);
  popupTextStartWinLevel->Get<Animator>()->Play(state, 0, 0);
}

// A stone that fells one after another is told of once.
void ALevelDisplay::MultiKill(int number) {
  if (number < 2 || !object.IsActive()) return;
  // An empty text means that no popup is pending. Kills 2, 3 and 4 within the half second start
  // one routine, and the text it finds at the end is that of the fourth.
  if (multiKillPopupText.empty()) StartRoutine(ShowMultiKill());
  multiKillPopupText = LocalizationManager::GetTextByKey(number == 2   ? "Double_kill"
                                                         : number == 3 ? "Triple_kill"
                                                                       : "Mega_kill");
}

Routine ALevelDisplay::ShowMultiKill() {
  co_await Seconds(0.5f);
  // Counts the series, not the kills in it.
  StatisticController::Instance().doubleMurdersInLevel++;
  // On a screen of 1920 by 1080 this is the point 960, 720; the division is done in whole numbers.
  Vector2 pixel{static_cast<float>(Screen::width / 2), static_cast<float>(Screen::height / 6 * 4)};
  // Taking the text out leaves it empty, which lets the next series start a routine of its own.
  EffectManager::MultiKillPopup(Camera::Main()->ScreenToWorld(pixel), std::exchange(multiKillPopupText, ""), transform);
}

Ref<Image> ALevelDisplay::FadeOfBoss(int kind) const {
  return kind == tallBossKind ? tallBossFade : kind == wormBossKind ? wormBossFade : bossFade;
}

void ALevelDisplay::ShowBossFade(int kind) {
  Ref<Image> fade = FadeOfBoss(kind);
  fade->object.SetActive(true);
  FadeTo(fade, kind == wormBossKind ? 0.65f : 0.7f, 1);
  if (!Logic::Global::DataManager::instance->IsLeftHandControl()) blockInputPanel->SetActive(true);
  InputManager::Instance().SetIsInputActive(false);
}

// The kind has to match the one given to ShowBossFade, or a different image may be faded while the
// first stays up.
void ALevelDisplay::HideBossFade(int kind) {
  Ref<Image> fade = FadeOfBoss(kind);
  // Input comes back at once, while the image is still fading; it is switched off only at the end.
  BossFadeTween = FadeTo(fade, 0, 1).OnEnd([fade] { fade->object.SetActive(false); });
  blockInputPanel->SetActive(false);
  InputManager::Instance().SetIsInputActive(true);
  InitController::instance->EndTouch();
}

static bool IsUnusedControl(const Component* control, const std::string& key) {
  return control && control->object.IsActive() && !Saved::Has(key);
}

void ALevelDisplay::ButtonClickName(std::string buttonName) {
  if (InitController::instance->levelType == LevelType::Bonus || WeaponTestDriveManager::IsInTestDrive()) return;
  auto isNamed = [&](const auto& control) { return control && control->Name() == buttonName; };
  if (!isNamed(projectileSlot) && !isNamed(skillButton) && !isNamed(shieldButton) && !isNamed(towerSpecialWeaponSlot))
    return;
  // Another press starts the wait over, and stopping the old routine keeps two of them from
  // pointing at once.
  tutorialsShow.Stop();
  tutorialsShow = StartRoutine(ShowControlTutorial());
}

Routine ALevelDisplay::ShowControlTutorial() {
  co_await Seconds(1.5f);
  if (!TutorialManager::instance) co_return;
  co_await While([] { return TutorialManager::instance->IsShowTutorail(); });

  // The order of the branches is the order of precedence, and one run deals with one control.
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
Routine ALevelDisplay::PointAtForcedSlot() {
  int forced = projectileTutorialForceSlot;
  // Index 1 with a single slot in the list fails the second test, so nothing is pointed at.
  if ((forced == 0 || forced == 1) && forced < std::ssize(projectileControlSlots)) {
    if (Ref slot = projectileControlSlots[forced]; slot->SlotSetted()) {
      ControlHints::ShowFinger(slot->transform.Position(), 1.5f, slot->Name());
      co_await KeepFingerAboveNight();
    }
  }
  // Cleared last, also when nothing was shown. A run that is stopped during the wait above leaves
  // the slot forced for the next one.
  projectileTutorialForceSlot = noForcedSlot;
}

// Ends at once when dark mode is off, so callers can await it without checking.
Routine ALevelDisplay::KeepFingerAboveNight() {
  if (!DarkModeManager::instance || !DarkModeManager::instance->isDarkModeEnable) co_return;
  co_await Seconds(3.5f);
  TutorialManager::instance->SetFingerParameters(transform, 40);
}

// The list must not be empty. Its first button gives the key and the transform even when hidden;
// the position is that of the first active button, or of the whole skill control if none is
// active.
void ALevelDisplay::PointAtSkills() {
  const std::vector<Ref<Image>>& buttons = skillButton->skillBtns;
  std::string key = ControlHints::KeyOf(buttons.front()->Name());
  if (Saved::Has(key)) return;
  auto shown = std::ranges::find_if(buttons, [](const Ref<Image>& button) { return button->object.IsActive(); });
  Vector3 place = shown != buttons.end() ? (*shown)->transform.Position() : skillButton->transform.Position();
  ControlHints::AttachFinger(*this, buttons.front()->transform, key, place);
}

void ALevelDisplay::ShowTutorialPanel() {
  // A hide still in progress would otherwise switch the panel off after it has been shown again.
  tutorialPanelFade.Kill();
  tutorialPanel->SetActive(true);
  tutorialPanelFade = FadeTo(tutorialPanel->Get<Image>(), 0.3f, 0.5f);
}

void ALevelDisplay::HideTutorialPanel() {
  tutorialPanelFade.Kill();
  tutorialPanelFade =
      FadeTo(tutorialPanel->Get<Image>(), 0, 0.5f).OnEnd([panel = tutorialPanel] { panel->SetActive(false); });
}

bool ALevelDisplay::CloseArmoury() {
  Ref<Logic::Global::LevelLogic> level = InfoGameplayController::instance->levelLogic;
  // ShowHidePanel takes no direction, so it is called only when the panel is known to be open. The
  // result tells whether there was anything to close.
  if (!level || !level->projectileControl || !level->projectileControl->selectPanelActive) return false;
  level->projectileControl->ShowHidePanel();
  return true;
}

void ALevelDisplay::OpenDonationPanel() {
  // The callback holds a Ref to the display instead of a bare this, and records the window before
  // handing it the display's object.
  WindowManager::ShowWindowImmediate(WindowHandler::DonatePanel, [self = Ref(this)](UIDonationPanel& panel) {
    self->donationWindow = panel;
    panel.OnDonationPanelOpen(self->object);
  });
  SetCanvasEnabled(false);
}

}  // namespace UICanvas::Window
