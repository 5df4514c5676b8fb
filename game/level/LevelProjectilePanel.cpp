// The panel in which the player equips projectiles during a level.
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InitController.h"
#include "game/core/scenes/PauseStack.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/inventory/WeaponDataLoader.h"
#include "game/level/LevelProjectileControll.h"
#include "game/ui/level/slots/LevelScene_ProjectileSelectPanel.h"
#include "runtime/canvas/RectTransform.h"
#include "runtime/canvas/controls/ScrollView.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/time/Tween.h"

namespace Logic::Global {
namespace {

constexpr float panelTravel = 300;

// Only x is animated; y is read afresh at each step, so a change of height during the slide is
// kept. The real clock is needed because the level stands still while the panel is open.
Tween SlidePanel(Ref<RectTransform> panel, float toX, float seconds) {
  auto move = [panel](double x) { panel->SetPlace({static_cast<float>(x), panel->Place().y}); };
  return TweenValue(panel->Place().x, toX, seconds, move).Clock(Clock::Real).Owner(panel);
}

}  // namespace

void LevelProjectileControll::OnEnabled() { EventManager::projectileChangeAtGame.Add(this, &Self::ShowHidePanel); }

void LevelProjectileControll::OnDisabled() {
  EventManager::projectileChangeAtGame.Remove(this, &Self::ShowHidePanel);
  // Gives back the pause that ShowPanel took under the same id; without it, a panel disabled while
  // open would leave the level paused.
  PauseStack::TryUnpause(Id());
}

void LevelProjectileControll::PrepareSelectPanel() {
  if (!projectileSelectPanel) return;
  projectileSelectPanel->InitControlPanel(WeaponDataLoader::instance->GetAvailableProjectilesForWeapon(),
                                          GetCurrentWeaponData()->defaultProjectile);
  // An open panel has a pause to give back, so it must go through HidePanel; a closed one is just
  // switched off, without a slide.
  selectPanelActive ? HidePanel() : SetPanelActive(false);
}

// A borrowed weapon keeps the shots that it came with: these slots are not its own.
void LevelProjectileControll::ShowHidePanel() {
  if (!projectileSelectPanel || InitController::UseBonusLevelOverridedSettings() || !panelRest.IsOver()) return;
  panelRest.Begin(TapRest::newMeaning);  // who taps twice to open it doesn't close it
  selectPanelActive ? HidePanel() : ShowPanel();
}

void LevelProjectileControll::ShowPanel() {
  if (!PauseStack::IsPausingAllowed()) return;  // nobody may be shot at while he chooses
  stonePanel->object.SetActive(true);
  SoundsManager::PlaySound("Button_OpenProjectilesBuyPanel");
  SetPanelActive(true);
  projectileSelectPanel->ShowPanel();
  SlidePanel(stonePanel, panelTravel, speedShowPanel);
  // Counted on the real clock, since the pause begun below would hold back a delay in game time.
  if (scrollbar) CallAfter(0.1f, Clock::Real, this, [this] { scrollbar->SetPosition({0, 1}); });
  EventManager::slowMotionPaused();
  PauseStack::Pause(Id());
}

void LevelProjectileControll::HidePanel() {
  // The objects stay active until the slide is over, and so does selectPanelActive: a call to
  // ShowHidePanel before that hides again instead of opening. The level itself goes on at once, as
  // the unpausing below doesn't wait for the slide.
  SlidePanel(stonePanel, -panelTravel, speedShowPanel).OnEnd([this] {
    stonePanel->object.SetActive(false);
    SetPanelActive(false);
  });
  EventManager::slowMotionUnpaused();
  PauseStack::TryUnpause(Id());
}

void LevelProjectileControll::SetPanelActive(bool active) {
  selectPanelActive = active;
  projectileSelectPanel->object.SetActive(active);
  if (stonePanelBackground) stonePanelBackground->SetActive(active);
  // The frame around the panel belongs to its parent, which may be absent or have no image; only
  // the image is switched, not the parent object.
  Ref<Transform> frame = projectileSelectPanel->transform.Parent();
  if (Ref<Image> image = frame ? frame->object.Get<Image>() : nullptr) image->SetEnabled(active);
}

}  // namespace Logic::Global
