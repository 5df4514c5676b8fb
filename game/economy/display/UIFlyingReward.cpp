/*
 * Flies a copy of a reward's icon from one place to another, with fliers that go back to a pool.
 * The static Fly methods get one through Take; the member Fly builds a paused tween and hands it
 * back, so the caller can still add to it. SetOut places the flier and starts the tween a frame
 * later, and the tween's last step returns the flier.
 */
#include "game/economy/display/UIFlyingReward.h"

#include <utility>
#include "game/combat/effects/EffectManager.h"
#include "game/core/pools/ObjectPools.h"
#include "runtime/canvas/Canvas.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/graphics/Camera.h"
#include "runtime/math/Random.h"
#include "runtime/object/SceneObject.h"

Tween UIFlyingReward::Fly(Ref<Image> origin, Vector3 to, float duration) {
  UIFlyingReward& flier = Take(origin->sprite);
  flier.onDelayedPlay = [origin] {
    if (origin) origin->SetEnabled(false);
  };
  return flier.Fly(origin->transform.Position(), to, duration);
}

Tween UIFlyingReward::Fly(Ref<Sprite> icon, Vector3 from, Vector3 to, float duration) {
  return Take(icon).Fly(from, to, duration);
}

UIFlyingReward& UIFlyingReward::Take(Ref<Sprite> icon) {
  auto& flier =
      *EffectManager::GetContinuosEffect(EffectManager::EffectsType::UIFlyingReward, {})->Get<UIFlyingReward>();
  flier.SetIcon(icon);
  flier.onDelayedPlay = nullptr;
  return flier;
}

// It returns by a step of its own, so that the end of the tween is the caller's.
Tween UIFlyingReward::Fly(Vector3 from, Vector3 to, float duration) {
  itemRoot->object.SetActive(false);
  // An earlier flight shrank the root to 0, so a reused flier needs its first scale back.
  itemRoot->SetLocalScale(initScale);
  Vector3 half = (to - from) * 0.5f;
  // Each axis is drawn apart within the first half of the way, which bends the path: from (0, 0)
  // to (10, 4), the middle has x between 0 and 5 and y between 0 and 2.
  Vector3 middle = from + Vector3{Random::Shared().Range(0.0f, half.x), Random::Shared().Range(0.0f, half.y), 0};
  Tween flight = Tween::Sequence()
                     .Append(MoveAlong(itemRoot, PathShape::Smooth, {middle, to}, duration).Ease(Ease::InOutSine))
                     .Join(ScaleTo(itemRoot, 0, duration).Ease(Ease::InOutSine))
                     .Call([this] { ObjectPools::Return(Ref<SceneObject>(object)); })
                     .Clock(Clock::Real)
                     .Owner(this);
  flight.Pause();
  StartRoutine(SetOut(flight, from));
  return flight;
}

Routine UIFlyingReward::SetOut(Tween flight, Vector3 from) {
  co_await NextFrame();
  itemRoot->object.SetActive(true);
  itemRoot->SetPosition(from);
  // The original image is hidden only now that the flier stands in its place, so the icon does not
  // vanish for a frame.
  if (auto action = std::exchange(onDelayedPlay, nullptr)) action();
  flight.Play();
}

Ref<Sprite> UIFlyingReward::Icon() const { return itemIcon->sprite; }
void UIFlyingReward::SetIcon(Ref<Sprite> icon) { itemIcon->sprite = icon; }

void UIFlyingReward::OnCreated() { initScale = itemRoot->LocalScale(); }
void UIFlyingReward::OnEnabled() { Get<Canvas>()->camera = Camera::Main(); }
