/*
 * Holds a soldier's health, his current affliction and the seconds left of it, along with the
 * objects his death acts on. The afflictions exclude one another: setting one replaces the last. A
 * hit does not lower hp, whereas fire and poison drain it over time until Dead is called.
 */
#pragma once
#include "runtime/object/SceneObject.h"

class Animator;
class E_dead;

// The health and the afflictions of a soldier of the older build.
class E_hp : public Component {
 public:
  INNER_ENUM(types_of_enemies, archer = 0, swordsman = 1, mage = 2, spearman = 3)
  INNER_ENUM(states, normal = 0, on_fire = 1, frozen = 2, poisoned = 3)

  types_of_enemies enemy_type = types_of_enemies::archer;
  float hp = 100;
  Ref<Animator> anim;
  Ref<E_dead> e_dead;
  Ref<SceneObject> bow;
  float birning_time = 0, freezing_time = 0, poisoning_time = 0;  // seconds left
  FIELDS(E_hp, Component, enemy_type, hp, anim, e_dead, bow, birning_time, freezing_time, poisoning_time)

  states current_state = states::normal;
  bool isDead = false;

  void TakeDamage(const Transform& body_part, float damage);  // any hit kills
  void CheackArrowHit(const Transform& b_part, float dmg);
  void TakeExplosionDamage();
  void TakeDamageFromFire(float damage);  // that of a second
  void TakeDamageFromPoison(float damage) { TakeDamageFromFire(damage); }
  void PlayDead();
  void Dead();

  // Sets the state alone: OnFrame puts the fire out once birning_time is used up, so that decides
  // how long it lasts.
  void BurnEnemy() { current_state = states::on_fire; }
  void InstantlyBurnEnemy() { BurnEnemy(); }
  void InstantlyFreezeEnemy() { current_state = states::frozen; }
  void UnBurnEnemy() { current_state = states::normal; }
  // Needs a bow, whereas PlayDead copes without one.
  void DisableWeapon() { bow->SetActive(false); }

  void OnFrame() override;

 private:
  void DropBow();

  bool bowmove = false;  // it has been dropped
};
