/*
 * Shows a hand that points at what to touch in the shop, on the map and in menus. ShowFinger
 * stores the request in members and looks up its rule; the hand is then made at once, or a
 * countdown raises a flag that the next frame turns into one. There is one such request at a time,
 * so a newer call replaces what a waiting one stored. Saved keys hold back steps already done, and
 * the list of shown states lets a reported click tell whether a hand came first.
 */
#include "game/tutorials/legacy/TutorialManager.h"

#include "game/core/events/EventManager.h"
#include "game/core/scenes/InputManager.h"
#include "game/monetisation/analytics/DodIrAreZezuzuvirIrarar.h"
#include "runtime/animation/Animator.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/Camera.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/input/Screen.h"
#include "runtime/storage/Saved.h"

using Logic::Additional::Modules::DodIrAreZezuzuvirIrarar;

void TutorialManager::Initialize() {
  if (Ref<Camera> camera = Camera::Main()) verticalExtend = camera->size;
  horizontalExtend = verticalExtend * Screen::Aspect();
  counterIndexSlotBonusLevel = Saved::GetInt(bonusSlotKey);
  isCanPlayBonusTutorial = Saved::Has("IsCanShowBonusLevelTutorial");
}

void TutorialManager::OnEnabled() {
  EventManager::buttonClickName.Add(this, &Self::OnButtonClicked);
  EventManager::savegameLoaded.Add(this, &Self::CheckFirstStart);
  EventManager::mpGameStarted.Add(this, &Self::OnMultiplayerGameStarted);
}

void TutorialManager::OnDisabled() {
  Saved::SetInt(bonusSlotKey, counterIndexSlotBonusLevel);
  EventManager::buttonClickName.Remove(this, &Self::OnButtonClicked);
  EventManager::savegameLoaded.Remove(this, &Self::CheckFirstStart);
  EventManager::mpGameStarted.Remove(this, &Self::OnMultiplayerGameStarted);
}

void TutorialManager::OnStart() {
  CheckFirstStart();
  SetSaveContainer();
}

// Each level switches it on again.
void TutorialManager::CheckFirstStart() {
  if (!Saved::Has(firstStartKey)) InputManager::Instance().SetIsInputActive(false);
}

void TutorialManager::OnFrame() {
  if (std::exchange(isTimerDone, false)) InstanceShop(posFinger, 0);
  KeepBonusFingerOnItsSlot();
}

// A rule holds the saved key that marks a step as done, an optional delay in seconds, and whether
// the position is local to the parent. States not listed get no key, and ShowFinger shows nothing
// for them, except SIMPLE_FINGER, which it handles before the lookup.
auto TutorialManager::RuleOf(ShopTutorialState state) const -> FingerRule {
  using enum ShopTutorialState;
  switch (state) {
    case PROJECTILE: return {"ShopProjectilePanelClicked", timeLeftShop};
    case DEFENDER: return {"ShopDefenderPanelClicked", timeLeftShop};
    case CLOTHES: return {"ShopClothesPanelClicked", timeLeftShop};
    case BACK: return {"ShopBackPanelClicked", timeLeftShop};
    case MAP_MARKER: return {"MapMarkerClicked", timerLeftMap};
    case SKILL: return {"SkillClicked", 5};
    case MAIN_MENU: return {"MainMenuClicked", 3};
    case MULTIPLAYER: return {"MultiplayerClicked", 1};
    case MP_CANNON: return {"MultiplayerMenu_SelectUnits", {}, true};
    case MP_USE: return {"MultiplayerMenu_UseUnit", {}, true};
    case MP_START: return {"MultiplayerMenu_Start"};
    case MP_PLAY: return {"MultiplayerMenu_Play", 1, true};
    case MP_EMOTETAB: return {"MultiplayerMenu_EmoteTab", {}, true};
    case SECRETLEVEL_PLAY: return {"SecretLevel_PlayButton"};
    case MAIN_MENU_EVENT: return {"MainMenuEventClicked", 1};
    case MAP_EVENT_PRESENT: return {"EventOnPresentClicked", 1};
    case MAP_ISLAND: return {"MapIslandClicked", timerLeftMap};
    default: return {};
  }
}

void TutorialManager::ShowFinger(float x, float y, ShopTutorialState state, float scale, Ref<SceneObject> tutPanel,
                                 float delay, float rotation, const std::string& layer) {
  // Stored first because, after a countdown, OnFrame makes the finger from these members alone.
  tutorialPanel = tutPanel;
  shopTutorialState = state;
  posFinger = {x, y};
  scaleFinger = {scale, scale};
  layerName = layer;
  // The caller's delay counts only here; other states take theirs from the rule.
  if (state == ShopTutorialState::SIMPLE_FINGER) return StartTimer(delay);

  FingerRule rule = RuleOf(state);
  if (!rule.key || Saved::Has(rule.key)) return;
  TutorialRequest(rule.key);
  if (rule.delay) return StartTimer(static_cast<float>(*rule.delay));
  StopTimer();
  InstanceShop(posFinger, state == ShopTutorialState::SECRETLEVEL_PLAY ? rotation : 0);
  // Set again because InstanceShop scales the finger before parenting it; here the scale is local
  // to the parent.
  finger->transform.SetLocalScale({scale, scale, 1});
}

void TutorialManager::ShowFinger(Ref<Transform> posTransform, ShopTutorialState state, float scale,
                                 Ref<SceneObject> tutPanel, const std::string& layer) {
  // Set before the call, which may make the finger at once and take its parent from here.
  parentFinger = posTransform;
  ShowFinger(posTransform->Position().x, posTransform->Position().y, state, scale, tutPanel, 3, 0, layer);
}

void TutorialManager::ShowFinger(Ref<Transform> posTransform, Vector3 localPos, ShopTutorialState state, float scale,
                                 Ref<SceneObject> tutPanel) {
  ShowFinger(posTransform, state, scale, tutPanel, "UI");
  // Replaces the world position after the call, in time for a finger that waits on its countdown.
  posFinger = localPos;
}

void TutorialManager::StartTimer(float seconds) {
  StopTimer();
  fingerDelay = StartRoutine(CountDown(seconds));
}

Routine TutorialManager::CountDown(float seconds) {
  // Counts in whole seconds, rounding up: 2.5 waits 3 s. Zero or less raises the flag without a
  // wait.
  for (; seconds > 0; seconds--) co_await Seconds(1);
  isTimerDone = true;
}

void TutorialManager::StopTimer() {
  fingerDelay.Stop();
  // A countdown that has ended but was not yet taken by OnFrame is cancelled too.
  isTimerDone = false;
}

Ref<SceneObject> TutorialManager::Create(const std::string& path, Vector3 position, float rotation) {
  Ref<SceneObject> made = Copy(Content::LoadTemplate(path));
  made->transform.SetPosition(position);
  made->transform.SetLocalAngle(rotation);
  return made;
}

// Along the lower edge a hand from below would be cut off: there it comes from above, on the side that has room.
Ref<SceneObject> TutorialManager::CreateFinger(Vector2 position, float rotation) {
  constexpr float lowerEdge = 0.2f, fromUpperRight = 90, fromUpperLeft = 175;
  Ref<SceneObject> made = Create("Tutorials/FingerTutotialShop", position, rotation);
  Ref<Camera> camera = Camera::Main();
  // The view's height runs from 0 at the bottom to 1: a hand at 0.1 is turned, one at 0.2 is not.
  if (!camera || camera->WorldToViewport(position).y >= lowerEdge) return made;
  bool isLeft = position.x < camera->transform.Position().x;  // in the world, as the hand, which a view may mirror
  // Only the child turns, so the rotation asked for stays on the hand itself.
  made->transform.Find("Gesture")->SetLocalAngle(isLeft ? fromUpperRight : fromUpperLeft);
  return made;
}

void TutorialManager::InstanceShop(Vector2 position, float rotation) {
  if (finger) Destroy(finger);
  finger = CreateFinger(position, rotation);
  // CLOTHES keeps the template's scale and plays another animation if there is an animator.
  if (shopTutorialState != ShopTutorialState::CLOTHES)
    finger->transform.SetLocalScale({scaleFinger.x, scaleFinger.y, 1});
  else if (auto animator = finger->Get<Animator>())
    animator->Play("FingerTouchMultiplier");

  // Kept once per state, for TutorialClicked to tell whether a finger came before the click.
  if (!std::ranges::count(showedTutorialFingers, shopTutorialState)) showedTutorialFingers.push_back(shopTutorialState);
  if (tutorialPanel) tutorialPanel->SetActive(true);
  for (const auto& look : finger->GetAllBelow<SpriteRenderer>()) look->sortingLayer = layerName;
  // Used once, so a later finger placed by coordinates does not inherit this parent.
  finger->transform.SetParent(std::exchange(parentFinger, nullptr));
  // The same numbers, now read as an offset from the parent instead of a place in the world.
  if (RuleOf(shopTutorialState).isPlacedLocally) finger->transform.SetLocalPosition(position);
}

void TutorialManager::HideFinger() {
  StopTimer();
  if (finger) Destroy(std::exchange(finger, nullptr));
  if (tutorialPanel) tutorialPanel->SetActive(false);
}

void TutorialManager::DisableFinger() {
  if (finger) finger->SetActive(false);
  // EnableFinger shows a finger again but does not resume this countdown.
  StopTimer();
}

void TutorialManager::EnableFinger() {
  if (finger) finger->SetActive(true);
}

void TutorialManager::SetFingerParameters(Ref<Transform> parent, float scale) {
  if (!finger) return;
  finger->transform.SetParent(parent);
  finger->transform.SetLocalScale({scale, scale, scale});
}

void TutorialManager::ShowHideFinger(bool show) {
  // While input is off, calls to show and to hide are both ignored.
  if (finger && InputManager::Instance().IsInputActive()) finger->SetActive(show);
}

void TutorialManager::TutorialRequest(const std::string& key) { DodIrAreZezuzuvirIrarar::TutorialStep(key, "Request"); }

void TutorialManager::TutorialClicked(ShopTutorialState state, const std::string& key) {
  TutorialClicked(key, std::ranges::count(showedTutorialFingers, state) > 0);
}

void TutorialManager::TutorialClicked(const std::string& key, bool fingerShowed) {
  DodIrAreZezuzuvirIrarar::TutorialStep(key, fingerShowed ? "Clicked" : "ClickedBefore");
}
