/*
 * Turns a kind of effect into a template and the template into an instance on the scene. Most
 * calls take the same path: TemplateOrNothing finds the template, EffectAt prepares a pooled
 * instance with place, rotation and scale, and the caller adds its own settings before
 * GetOrCreate. The overloads with a parent leave that path and make plain copies. Popups, camera
 * shake and ghosts each remember their last run, so that a new one can end it first.
 */
#include "game/combat/effects/EffectManager.h"

#include "game/combat/effects/Ghost.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/pools/ObjectPools.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/data/progress/DataManager.h"
#include "game/level/night/DarkModeManager.h"
#include "game/monetisation/GameMessages.h"
#include "game/ui/framework/widgets/notices/FloatingText.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "game/ui/framework/windows/manager/WindowManagerUtility.h"
#include "game/ui/framework/windows/sorting/WindowSortingOrderSetter.h"
#include "game/ui/framework/windows/sorting/WindowsSortingOrderStack.h"
#include "runtime/canvas/Canvas.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/Camera.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/time/Tween.h"

void EffectManager::FillLinkArray() {
  LinkOnObject.clear();
  // GetEffectPrefab uses a kind's number as its index, so the templates have to be pushed in the
  // order of those numbers. A template that fails to load still needs its slot, or the later ones
  // would move down by one.
  for (EffectsType type : ValuesOf<EffectsType>())
    if (type != EffectsType::None) LinkOnObject.push_back(Content::LoadTemplate(effectResourcePath + ToText(type)));
}

Ref<SceneObject> EffectManager::GetEffectPrefab(EffectsType type) {
  const EffectManager& manager = Instance();
  auto slot = static_cast<size_t>(type);
  // None, at 9999, ends here without a warning, as does any kind asked for before the list is
  // filled.
  if (slot >= manager.LinkOnObject.size()) return nullptr;
  if (!manager.LinkOnObject[slot])
    GameMessages::Warn("Effect prefab " + manager.effectResourcePath + ToText(type) + " cannot be finded");
  return manager.LinkOnObject[slot];
}

namespace {
using Kind = EffectManager::EffectsType;

Ref<SceneObject> TemplateOrNothing(Kind type) {
  Ref<SceneObject> effect = EffectManager::GetEffectPrefab(type);
  return effect ? effect : Content::LoadTemplate("Effects/Elements/Nothing");
}

// Scale is taken from the template, and rotation is none unless given. A later WithLocalScale by
// the caller replaces the one set here.
Pooling::InitializationSettings EffectAt(Ref<SceneObject> effect, Vector2 position, const Quaternion& rotation = {}) {
  // The last use may have mirrored or scaled it.
  return ObjectPools::WithInit(effect).WithPosition(position).WithRotation(rotation).WithLocalScale(
      effect->transform.LocalScale());
}

// Dark mode goes before the player's choice of hand: it takes the left-hand popup, except in
// ChristmasLevelScene, where it takes the right-hand one. Otherwise the control setting decides.
Kind MultiKillKind() {
  bool isDark = DarkModeManager::instance && DarkModeManager::instance->isDarkModeEnable;
  if (isDark && IsActiveScene(SceneIndex::ChristmasLevelScene)) return Kind::PopupMultikillTextRightHand;
  bool isLeft = isDark || Logic::Global::DataManager::instance->IsLeftHandControl();
  return isLeft ? Kind::PopupMultikillText : Kind::PopupMultikillTextRightHand;
}

// Falls back to 100 when there is no window manager or the topmost entry is no
// WindowSortingOrderSetter.
int OrderOverWindows() {
  using namespace UIWindowManager;
  if (!WindowManager::instance) return 100;
  auto* topmost = dynamic_cast<WindowSortingOrderSetter*>(WindowManager::Utility::SortingStack().Topmost().Get());
  return topmost ? topmost->UpperSortingOrder() : 100;
}
}  // namespace

Pooling::InitializationSettings EffectManager::GetEffectWithInit(EffectsType type) {
  return ObjectPools::WithInit(TemplateOrNothing(type));
}

void EffectManager::PlayEffect(EffectsType type, Vector2 position, float delay) {
  Ref<SceneObject> effect = GetRopeEffect(type, position);
  // Only this overload knows -1. The others pass their delay straight to WithAutoReturn.
  if (delay != -1) ObjectPools::ReturnDelayed(effect, delay);
}

void EffectManager::PlayEffect(EffectsType type, Vector2 position, float delay, bool useTemplateRotation) {
  GetEffect(type, position, delay, useTemplateRotation);
}

void EffectManager::PlayEffect(EffectsType type, Vector2 position, float delay, float angle) {
  EffectAt(TemplateOrNothing(type), position, Quaternion::Euler({0, 0, angle}))
      .WithAutoReturn(delay, false)
      .GetOrCreate();
}

void EffectManager::PlayEffectAsPlayer(EffectsType type, Vector2 position, float delay) {
  Ref<SceneObject> effect = TemplateOrNothing(type);
  // The mirrored width is a fixed -1, and only the height comes from the template: a template
  // scaled {2, 2, 2} appears as {-1, 2, 1}.
  EffectAt(effect, position)
      .WithLocalScale({-1, effect->transform.LocalScale().y, 1})
      .WithAutoReturn(delay, false)
      .GetOrCreate();
}

void EffectManager::PlayEffect(EffectsType type, Vector2 position, Ref<Transform> parent) {
  PlayEffect(type, position, Vector3(), parent);
}

void EffectManager::PlayEffect(EffectsType type, Vector2 position, Vector3 angles, Ref<Transform> parent) {
  if (Ref<SceneObject> effect = GetEffectPrefab(type)) Copy(effect, position, Quaternion::Euler(angles), parent);
}

Ref<SceneObject> EffectManager::GetEffect(EffectsType type, Vector2 position, float delay, bool useTemplateRotation) {
  Ref<SceneObject> effect = TemplateOrNothing(type);
  Quaternion rotation = useTemplateRotation ? effect->transform.Rotation() : Quaternion();
  return EffectAt(effect, position, rotation).WithAutoReturn(delay, false).GetOrCreate();
}

Ref<SceneObject> EffectManager::GetEffect(EffectsType type, Vector2 position, float delay, float scale) {
  return EffectAt(TemplateOrNothing(type), position)
      .WithLocalScale({scale, scale, scale})
      .WithAutoReturn(delay, false)
      .GetOrCreate();
}

// One that is already in full swing begins again in its new place.
Ref<SceneObject> EffectManager::GetContinuosEffect(EffectsType type, Vector2 position) {
  auto restart = [](const Pooling::PreInitializationArgs& args) {
    Ref<ParticleSystem> particles = args.instance->Get<ParticleSystem>();
    // Only particles that loop, are prewarmed and play by themselves are switched off first; other
    // instances are left as they are.
    if (particles && particles->loops && particles->prewarm && particles->playsByItself)
      args.instance->SetActive(false);
  };
  return EffectAt(TemplateOrNothing(type), position).WithPreInitialization(restart).GetOrCreate();
}

Ref<SceneObject> EffectManager::GetRopeEffect(EffectsType type, Vector2 position) {
  return EffectAt(TemplateOrNothing(type), position).GetOrCreate();
}

void EffectManager::PlayPopUpTextEffect(Vector2 position, float scale, const std::string& text, float delay,
                                        bool isSubtract, bool isUI) {
  Ref<SceneObject> popup = EffectAt(TemplateOrNothing(EffectsType::PopupMoney), position)
                               .WithLocalScale({scale, scale, 1})
                               .WithAutoReturn(delay, false)
                               .GetOrCreate();
  if (Ref<View::FloatingText> floating = popup->Get<View::FloatingText>()) {
    floating->SetText(text);
    if (isSubtract) floating->PlaySubtractAnimation();
  }
  if (Ref<Canvas> canvas = popup->Get<Canvas>()) {
    canvas->overridesSorting = true;
    canvas->sortingLayer = "UI";
    // Popups of the interface go over the topmost window; the others stay at order 0 of the same
    // layer.
    canvas->order = isUI ? OrderOverWindows() : 0;
  }
}

// A third kill of one shot follows the second at once: its praise takes the place of the other.
void EffectManager::MultiKillPopup(Vector2 position, const std::string& text, Ref<Transform> parentPanel) {
  static Ref<SceneObject> popup;
  // After its two seconds the last popup is back in the pool by itself, and must not be returned a
  // second time.
  if (popup && !ObjectPools::IsInPool(popup)) ObjectPools::Return(popup);
  Ref<SceneObject> effect = TemplateOrNothing(MultiKillKind());
  popup = EffectAt(effect, position, effect->transform.Rotation())
              .WithParent(parentPanel)
              .WithLocalScale({0.67f, 0.67f, 0.67f})
              .WithAutoReturn(2, false)
              .GetOrCreate();
  auto* rect = dynamic_cast<RectTransform*>(&popup->transform);
  // In dark mode the given position is overridden, and the popup goes to the zero place of its
  // rectangle.
  if (rect && DarkModeManager::instance && DarkModeManager::instance->isDarkModeEnable) rect->SetPlace({});
  // Switches the popup on again should something have switched it off meanwhile. It holds its own
  // reference, since the static one may belong to a newer popup by then, and leaves alone an
  // instance that is back in the pool.
  CallAfter(0.2f, Clock::Real, popup, [shown = popup] {
    if (!ObjectPools::IsInPool(shown)) shown->SetActive(true);
  });
  if (Ref<View::FloatingText> floating = popup->Get<View::FloatingText>()) floating->SetText(text);
}

void EffectManager::PlayCameraShakeEffect(float strength, int vibrato, float randomness) {
  static Tween last;
  last.Complete();  // or the view would stay where that one had turned it
  // Strength goes to the z axis alone, so the view rolls. Without a main camera nothing shakes.
  if (Ref<Camera> camera = Camera::Main())
    last = ShakeRotation(camera->transform, {0, 0, strength}, 0.5f, {.jolts = vibrato, .randomness = randomness});
}

void EffectManager::SetGhostEffect(Ref<SceneObject> unit, float duration) {
  // There is one routine for all ghosts, so haunting a second unit ends the first one's run.
  StopGhostEffect();
  Instance().ghostEffect = Instance().StartRoutine(Ghost::Haunt(unit, duration));
}

void EffectManager::StopGhostEffect() { Instance().ghostEffect.Stop(); }
void EffectManager::SetPartGhostEffect(WeaponPart& part) { Ghost::Fade(part.object); }
