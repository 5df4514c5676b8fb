/*
 * Runs the afflictions down frame by frame and turns damage into death. A hit goes through
 * TakeDamage and PlayDead, which also drops the bow and halts the animator; fire and explosions go
 * straight to E_dead, which sets isDead.
 */
#include "game/characters/legacy/E_hp.h"

#include "game/characters/legacy/E_dead.h"
#include "game/enemies/framework/crew/EnemyArcher.h"
#include "runtime/animation/Animator.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/colliders/BoxCollider.h"

// Only fire goes out by itself.
void E_hp::OnFrame() {
  if (current_state == states::on_fire && birning_time <= 0) UnBurnEnemy();
  if (current_state == states::on_fire) birning_time -= Time::frame;
  if (current_state == states::frozen && freezing_time > 0) freezing_time -= Time::frame;
  if (current_state == states::poisoned && poisoning_time > 0) poisoning_time -= Time::frame;
}

void E_hp::TakeDamage(const Transform& body_part, float damage) {
  isDead = true;
  CheackArrowHit(body_part, damage);
  if (auto unit = Get<Logic::Weapon::Archer::EnemyArcher>()) unit->WeaponDestroyed();
  PlayDead();
}

void E_hp::CheackArrowHit(const Transform& b_part, float dmg) {
  // Hits leave hp as it is and are only compared with it: at hp 100, 120 on the head counts as a
  // headshot, 80 does not.
  if (dmg >= hp && hp > 0 && b_part.Name() == "head") e_dead->SetHeadshoted();
}

void E_hp::TakeExplosionDamage() {
  if (!isDead) current_state == states::frozen ? e_dead->FrozenDead() : Dead();
}

void E_hp::TakeDamageFromFire(float damage) {
  if (isDead) return;
  hp -= Time::frame * damage;
  if (hp <= 0) Dead();
}

void E_hp::PlayDead() {
  // isDead is tested first, so a call on a living soldier does not use up bowmove; after his death
  // one call gets through.
  if (!isDead || std::exchange(bowmove, true)) return;
  if (bow) DropBow();
  if (anim) anim->SetEnabled(false);
  Dead();
}

void E_hp::DropBow() {
  bow->transform.SetParent(nullptr);
  bow->Get<BoxCollider>()->SetEnabled(true);
  Ref<Body> bowrb = bow->Get<Body>();
  bowrb->SetKind(BodyKind::Dynamic);
  bowrb->ApplyForce({10, 50});
  bowrb->ApplyTorque(10);
  Destroy(bow, 2);
}

void E_hp::Dead() { e_dead->Dead(); }
