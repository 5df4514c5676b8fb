/*
 * Counts hits on a dome and turns the count into its opacity, its fall and its return. Shots, worm
 * tails and burning end in ShieldHit, which raises currentHitCount, while a routine begun by
 * InitShield ticks once a frame and lowers it through RechargeTo. isActive changes at once, but
 * the body follows by scaling, so it can still be hit while it shrinks. Both directions of the
 * scaling go through Switch, which cancels the one before.
 */
#include "game/abilities/shields/rechargeable/CircleRechargable.h"

#include "game/abilities/shields/rechargeable/ShieldBody.h"
#include "game/combat/controller/PlayerWeaponController.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/scenes/PauseStack.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/inventory/ShieldController.h"
#include "game/level/controllers/LevelShieldControll.h"
#include "game/level/paths/DrillWormPath.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

namespace Logic::Shield {

void CircleRechargable::InitShield(WeaponController& weapon) {
  listOfHittedProjectiles.clear();
  // Cleared so that ActivateShield below does not return early, but shows the dome and raises its
  // event.
  isActive = false;
  ShieldBase::InitShield(weapon);
  currentHitCount = 0;
  rechargeTimer = 0;
  PlaceGenerator(weapon);
  if (gameSide == GameSide::Player1) ReadUpgrade();
  recharge.Stop();
  recharge = StartRoutine(Recharge());
  ActivateShield();
}

void CircleRechargable::PlaceGenerator(WeaponController& weapon) {
  Ref<Transform> point = dynamic_cast<PlayerWeaponController&>(weapon).GetPlayerTowerShieldGeneratorPosition();
  // A point that lies exactly at the origin counts as no place, and the generator is hidden.
  bool hasPlace = point && point->Position() != Vector3{};
  if (hasPlace) shieldGenerator->transform.SetPosition(point->Position());
  shieldGenerator->SetActive(hasPlace);
}

void CircleRechargable::ReadUpgrade() {
  auto value = [this](const char* key) {
    return Global::ShieldController::instance->GetShieldUpgradeTargetValue(shieldIndex, shieldUpgrade, key);
  };
  // The fraction is cut off: 3.9 gives 3 hits.
  maxHitCount = static_cast<int>(value("CHARGE_COUNT"));
  oneHitRecharge = value("CHARGE_GAIN");
  fullShieldRecharge = value("FULL_CHARGE_GAIN");
}

void CircleRechargable::ActivateForShop() {
  shieldItself->transform.SetLocalScale(activeScale);
  spawnedForShop = true;
  shieldGenerator->SetActive(false);
  if (lightingParticle) lightingParticle->transform.SetLocalScale({0.335f, 0.335f, 0.335f});
}

void CircleRechargable::WeaponDestroyed() {
  shieldGenerator->SetActive(false);
  ShieldBase::WeaponDestroyed();
  if (isActive) DeactivateShield();
}

void CircleRechargable::ProjectileReact(SceneObject& collision) {
  ShieldBase::ProjectileReact(collision);
  Ref<Projectile::BaseProjectile> projectile = collision.Get<Projectile::BaseProjectile>();
  if (!projectile || projectile->IsStuck) return;
  if (allowShieldIgnoring && uncountedPasses.Admit(*projectile, 1)) return;
  Flight flight{projectile, projectile->UseId()};
  // A flight counts once as long as it is in the list. ForgetOldestShot drops it later, after
  // which it could count again.
  if (std::ranges::count(listOfHittedProjectiles, flight) > 0) return;
  listOfHittedProjectiles.push_back(flight);
  ShieldHit(0);
}

void CircleRechargable::CatapultPartReact(SceneObject& collision) {
  if (!collision.ActiveSelf()) return;
  if (collision.Get<Additional::DrillWormEndOfTail>()) ShieldHit(0);
  ShieldBase::CatapultPartReact(collision);
}

// The damage is ignored, since each call is one hit. With maxHitCount 3 the third call takes the
// dome down.
void CircleRechargable::ShieldHit(float) {
  currentHitCount++;
  UpdateTransparency();
  // With the body gone the timer runs on, so hits cannot put off the return.
  if (!shieldItself->ActiveSelf()) return;
  if (currentHitCount >= maxHitCount && object.IsActive()) DeactivateShield();
  rechargeTimer = 0;
}

// The limit is kept on the shield, so several flames together still make one hit a second: counted
// at 10.0, it ignores calls until 11.0. Other kinds take the damage of every call.
void CircleRechargable::Burn(ShieldBase& shield, float damage) {
  if (auto* counting = dynamic_cast<CircleRechargable*>(&shield)) {
    if (Time::game < counting->burnCountedUntil) return;
    counting->burnCountedUntil = Time::game + 1;
  }
  shield.ShieldHit(damage);
}

void CircleRechargable::ForceDeactivateShield() {
  currentHitCount = maxHitCount;
  ShieldHit(0);
}

void CircleRechargable::ActivateShield() {
  // RechargeTo also calls this for a dome that is up, which must not grow or be announced again.
  if (std::exchange(isActive, true)) return;
  ShowBody(true);
  Switch(true);
  RaiseEnabled();
}

// A laser hits in every frame: beginning anew each time, it would never shrink.
void CircleRechargable::DeactivateShield() {
  if (shieldControll) shieldControll->RechargeNonActiveSkill(fullShieldRecharge);
  if (std::exchange(isActive, false)) Switch(false);
}

Routine CircleRechargable::Recharge() {
  while (true) {
    co_await NextFrame();
    UpdateRechargeTick(PauseStack::GetSlowmoInverceScaler());
  }
}

void CircleRechargable::UpdateRechargeTick(float speedMulti) {
  float seconds = Time::frame * speedMulti;
  if (currentHitCount > 0) rechargeTimer += seconds;
  // Tested before the single gain, or a fallen dome would be back after the shorter wait. With 3
  // hits, 6 and 15 seconds, two hits are forgiven after 6 and 12 seconds, but three only together
  // after 15.
  if (currentHitCount >= maxHitCount) {
    if (rechargeTimer >= fullShieldRecharge) {
      RechargeTo(0);
      SoundsManager::PlaySound("RechargeShieldActivation");
    }
  } else if (currentHitCount > 0 && rechargeTimer >= oneHitRecharge) {
    RechargeTo(currentHitCount - 1);
  }
  ForgetOldestShot(seconds);
}

void CircleRechargable::RechargeTo(int hitCount) {
  currentHitCount = hitCount;
  rechargeTimer = 0;
  UpdateTransparency();
  ActivateShield();
}

// One flight goes each second, oldest first: three that came together are gone after about 1, 2
// and 3 seconds.
void CircleRechargable::ForgetOldestShot(float seconds) {
  if (listOfHittedProjectiles.empty()) return;
  projectileClearTime += seconds;
  if (projectileClearTime < 1) return;
  projectileClearTime = 0;
  listOfHittedProjectiles.pop_front();
}

void CircleRechargable::UpdateTransparency() {
  // One hit of three gives an alpha of 0.83, three give 0.5. Inactive renderers are included
  // because RechargeTo sets the colour before the body is shown.
  if (auto look = shieldItself->GetBelow<SpriteRenderer>(Inactive::Include))
    look->color = Color{1, 1, 1, std::max(0.0f, 1 - 0.5f * SpentShare())};
}

void CircleRechargable::ShowBody(bool shown) {
  shieldItself->SetActive(shown);
  if (lightingParticle) lightingParticle->SetActive(shown);
}

void CircleRechargable::Switch(bool on) {
  switching.Stop();
  // A shrinking still under way has to go first, since its end hides the body.
  scaling.Kill();
  switchingOn = on;
  if (object.IsActive()) switching = StartRoutine(Switching());
}

Routine CircleRechargable::Switching() {
  co_await NextFrame();
  targetScale = switchingOn ? activeScale : inactiveScale;
  scaling =
      ScaleTo(shieldItself->transform, targetScale, 0.2f).Ease(switchingOn ? Ease::OutBack : Ease::InBack).Owner(this);
  if (switchingOn) co_return;
  // The body is hidden and the event raised only when the shrinking has ended, some time after
  // isActive was cleared.
  scaling.OnEnd([this] {
    ShowBody(false);
    RaiseDisabled();
  });
}

}  // namespace Logic::Shield
