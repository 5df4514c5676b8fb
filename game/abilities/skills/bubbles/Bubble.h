#pragma once
#include "game/combat/effects/EffectManager.h"

class Body;
class BubbleTraces;
class EnemyWeaponController;

// Holds a unit still and carries it up. Out of view the unit is lost; when a shot of the player pops it, the unit falls
// and breaks where it lands.
class Bubble : public Component {
 public:
  EffectManager::EffectsType destrouedEffect = EffectManager::EffectsType::BubbleBurst;
  float flySpeed = 5;
  FIELDS(Bubble, Component, destrouedEffect, flySpeed)

  void SetBubble(EnemyWeaponController& captive, float flyUpDurationDivider);
  void BubbleCollision();  // pops it
  // False traps, true frees.
  void SetUnitState(EnemyWeaponController& controller, bool state, bool isActiv);

  void OnFrame() override;
  void OnTriggerEnter(Collider& other) override;
  void OnUnseen() override;
  void OnDisabled() override;

 private:
  void Trap(SceneObject& piece, BubbleTraces& traces);
  void HoldBody(SceneObject& piece, BubbleTraces& traces);
  void StopWorking(SceneObject& piece, BubbleTraces& traces);
  void AddSecondBubble(Transform& stickman);
  void Free(SceneObject& piece, BubbleTraces& traces);
  void DestroyBubble();

  Ref<EnemyWeaponController> enemy;
  std::vector<Ref<SceneObject>> secondBubbles;  // of stickmen who must have their own
  std::map<int, Ref<Body>> parts;               // by their objects' ids
  std::vector<Ref<Component>> behaviours;       // those that it has switched off
  bool isMoving = false;
  bool isBubbleCollision = false;
};
