/*
 * Declares a stickman who follows the shop's mode through his animator. The mode's event sets
 * animator flags, while the operations for the teleport's start and end do the visible work. The
 * scales and the teleport point are shared between the two, so they must be measured before an
 * effect is spawned.
 */
#pragma once
#include "game/shop/ShopModeSwitcher.h"
#include "runtime/time/Tween.h"

class Animator;

// A stickman who stands in the shop in one of its modes, and now and then finds something to do.
class CharacterShop : public Component {
 public:
  static constexpr const char* ShopTeleportTriggerIn = "teleport-in";
  static constexpr const char* ShopTeleportTriggerOut = "teleport-out";
  static constexpr const char* ShopTeleportAnimationSpeedScaler = "teleport-speed-scaler";
  // Speeds up the teleport animation and its particles alike and shortens the effect's life, so
  // the three stay in step.
  static constexpr float AnimationSpeedScaler = 1.7f;

  ShopMode mode = ShopMode::Tank;
  Ref<ShopModeSwitcher> shopSwitcher;
  FIELDS(CharacterShop, Component, mode, shopSwitcher)

  void AnimationChanged();
  void AnimationEnded();
  void AnimationEvent_ShopTeleport_In_Start() { SpawnTeleportEffect(); }
  void AnimationEvent_ShopTeleport_In_End() { SetVisible(false); }
  void AnimationEvent_ShopTeleport_Out_Start();
  void AnimationEvent_ShopTeleport_Out_End() { SetVisible(true); }
  OPERATIONS(Component, AnimationChanged, AnimationEnded, AnimationEvent_ShopTeleport_In_Start,
             AnimationEvent_ShopTeleport_In_End, AnimationEvent_ShopTeleport_Out_Start,
             AnimationEvent_ShopTeleport_Out_End)

  void OnCreated() override;
  void OnEnabled() override;
  void OnStart() override;
  void OnDisabled() override;
  void OnDestroyed() override { tween.Kill(); }

 private:
  void SetVisible(bool visible);
  void OnModeChanged(ShopMode newMode);
  void SpawnTeleportEffect();

  Ref<Animator> animator;
  // The animator flag raised last; AnimationChanged needs it to lower the same one again.
  std::string lastAnimationName;
  // True from the end of an animation until the delayed idle flag is raised.
  bool animatioWillChange = false;
  Tween tween;
  Vector3 defaultScale, initialLossyScale, teleportPoint;
};
