/*
 * Forms a shell around an enemy and breaks it for good. ShowShield starts a routine that plays the
 * forming effect, waits, then sizes, places and shows the shell. Hits end in ShieldReact, and once
 * health is gone Deactivate stops that routine, hides the shell and destroys the object after half
 * a second.
 */
#include "game/abilities/shields/FrozenShield.h"

#include "game/abilities/shields/ShieldCover.h"
#include "game/core/sound/SoundsManager.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/physics/colliders/CapsuleCollider.h"
#include "runtime/time/Tween.h"

namespace Logic::Shield {

void FrozenShield::ShowShield(Ref<CapsuleCollider> capsuleCollider, const CustomShieldSettings& customShieldSettings) {
  if (object.IsActive()) forming = StartRoutine(ShowingShieldEfect(capsuleCollider, customShieldSettings));
}

Routine FrozenShield::ShowingShieldEfect(Ref<CapsuleCollider> capsuleCollider,
                                         CustomShieldSettings customShieldSettings) {
  Rect bounds = capsuleCollider->Bounds();
  Vector2 place{bounds.x + 2, bounds.Center().y};
  if (customShieldSettings.transformShield) place = customShieldSettings.transformShield->Position();
  ShowShell(false);
  frozenShieldEffect->transform.SetPosition(place);
  frozenStartShowingObject->transform.SetPosition(place);
  if (frozenShieldDestroy) frozenShieldDestroy->SetActive(false);
  frozenShieldEffect->object.SetActive(false);
  frozenStartShowingObject->SetActive(true);

  co_await Seconds(1);
  // The weapon is tested anew until it is there and not destroyed. If that never comes true, the
  // routine waits here until Deactivate stops it.
  co_await Until([this] { return protectingWeapon && !protectingWeapon->IsDestroyed(); });

  frozenStartShowingObject->SetActive(false);
  frozenShieldEffect->object.SetActive(true);
  // A size of 0 means none was given, and a third of the collider's height serves: a height of 6
  // gives a scale of 2.
  float size = customShieldSettings.sizeShield != 0 ? customShieldSettings.sizeShield : bounds.height / 3;
  transform.SetLocalScale({size, size, 1});
  transform.SetPosition(place);
  frozenShieldEffect->transform.SetPosition(place);  // it has moved with the shell
  ShowShell(true);
}

void FrozenShield::Deactivate() {
  SetInvulnerability(false);
  // OnDisabled calls Deactivate too, so it can run again when the object goes. The flag keeps the
  // break effect and the delayed removal to one time.
  if (std::exchange(isBroken, true)) return;
  forming.Stop();
  if (frozenShieldDestroy) frozenShieldDestroy->SetActive(true);
  ShowShell(false);
  // The object lives on for half a second, and nothing should strike the broken shell meanwhile.
  if (auto shell = Get<Collider>()) shell->SetEnabled(false);
  CallAfter(0.5f, Clock::Game, this, [this] { Destroy(object); });
}

void FrozenShield::ShieldReact() {
  if (currentHP <= 0) Deactivate();
}

void FrozenShield::ProjectileReact(SceneObject& collision) {
  ShieldBase::ProjectileReact(collision);
  SoundsManager::PlaySound("EnemyWizard_ShieldHit", {.volume = 0.8f});
}

void FrozenShield::SetInvulnerability(bool state) {
  // Taking the protection away leaves the weapon invulnerable while another full shield of its
  // side still covers it.
  if (protectingWeapon) protectingWeapon->IsInvulnerability = state || Cover::IsLeft(&Cover::ForUnit, gameSide);
}

void FrozenShield::ShowShell(bool shown) {
  if (auto look = GetBelow<SpriteRenderer>(Inactive::Include)) look->SetEnabled(shown);
}

}  // namespace Logic::Shield
