/*
 * Makes a weapon part belong to a boss stage. Hits on ordinary parts go to the stage's health,
 * while a critical part has health of its own and reports its loss to the stage. When a part loses
 * its support, StartRedirectJoint cuts its joints and lets it drop; contacts then offer other boss
 * parts until RedirectJoint ties it to one. InitPart has to come first, as it sets the stage the
 * hits go to and the footing that ResetPart restores.
 */
#include "game/combat/part/BossPart.h"

#include "game/combat/debris/FireDebris.h"
#include "game/combat/debris/WeaponDebris.h"
#include "game/combat/part/PartReactions.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/Tags.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/core/sound/SoundsManager.h"
#include "game/enemies/bosses/stages/BossFiveStages.h"
#include "game/enemies/bosses/stages/BossStage.h"
#include "runtime/object/Layers.h"
#include "runtime/physics/colliders/Collider.h"
#include "runtime/physics/joints/FixedJoint.h"
#include "runtime/physics/joints/WheelJoint.h"

void BossPart::InitPart(BossStage& stage, bool isMain) {
  currentBase = stage;
  isMainPart = isMain;
  InitPart(*stage.bossController);
  // Remembers layer, locks and joint bodies as they are before any drop, since a drop changes all
  // three.
  footing = {object.Layer(), rigid ? rigid->Locks() : BodyLocks{}, {}};
  for (const Ref<FixedJoint>& joint : GetAll<FixedJoint>()) footing.joints.emplace_back(joint, joint->ConnectedBody());
}

void BossPart::ResetPart(bool resetPosition) {
  WeaponPart::ResetPart(resetPosition);
  // Without a stage InitPart has not run, so there is no footing to go back to.
  if (!currentBase) return;
  needRedirectJoint = false;
  object.SetLayer(footing.layer);
  if (rigid) rigid->SetLocks(footing.locks);
  for (const auto& [joint, body] : footing.joints)
    if (joint->ConnectedBody() != body) joint->SetConnectedBody(body);
}

float BossPart::StageHP() const { return currentBase->StageMainHealth(); }

bool BossPart::IsStageStanding() const { return currentBase && !currentBase->StageMainDestroyed; }

void BossPart::OnTriggerEnter(Collider& other) {
  if (!IsStageStanding()) return;
  // Kept only while this trigger is handled, so that StageHit and the debris know where the blow
  // came from.
  if (other.object.HasTag(Tags::Projectile)) lastHittedProjectle = other.transform;
  PartReactions::OnEntered(*this, other);
  lastHittedProjectle = nullptr;
}

void BossPart::OnContactEnter(const Contact& contact) {
  // A contact that OnStruck has dealt with goes no further.
  if (!IsStageStanding() || !contact.object || PartReactions::OnStruck(*this, contact)) return;
  SceneObject& other = *contact.object;
  bool isPlayers = other.HasTag(Tags::TowerPart);
  if (other.HasTag(Tags::CatapultPart)) {
    if (needRedirectJoint) RedirectJoint(other);
    Ref<WeaponPart> part = other.Get<WeaponPart>();
    // Tower parts count as the player's anywhere, catapult parts only in the tank mode and on the
    // side of Player1.
    isPlayers = IsActiveScene(SceneIndex::TankMode) && part && part->GetWeaponSide() == GameSide::Player1;
  }
  if (isPlayers) currentBase->PlayerTowerTouched();
}

void BossPart::OnContactStay(const Contact& contact) {
  // Entering alone is not enough: the contact may have begun before the joints were cut, or the
  // support may have been refused then.
  if (needRedirectJoint && IsStageStanding() && contact.object && contact.object->HasTag(Tags::CatapultPart))
    RedirectJoint(*contact.object);
}

void BossPart::ProjectileReact(Logic::Projectile::BaseProjectile& projectile) {
  // A dropping part takes no damage; the projectile just goes back to its pool.
  if (needRedirectJoint) return projectile.ReturnToPool();
  float damage = PartReactions::ForceOnce(*this, projectile);
  projectile.ProjectileCatapultReaction(*this);
  projectile.HitInWeapon(weaponBase->object.Id(), false);
  PartHit(&projectile, damage, false, false);
  // The flag was off at the top, so if it is on now, the hit itself has set the part dropping.
  if (needRedirectJoint) projectile.ReturnToPool();
  PartReactions::ShowHit(*this, projectile, damage);
}

// Debris would wedge a dropping stage, or a wheel.
void BossPart::DebrisReact(SceneObject& debris, float hitForce) {
  if (needRedirectJoint || Get<WheelJoint>()) debris.SetActive(false);
  // Debris hurts less than its force: 12 becomes 2, or 1.2 from fire debris. A force of 1 or less
  // does nothing.
  if (hitForce > 1) PartHit(nullptr, hitForce / (debris.Get<FireDebris>() ? 10 : 6), false, false);
}

void BossPart::PartHit(IDamageSource* source, float hitForce, bool isPenetrateArmor, bool isMortarProjectile) {
  // The base class gets a force of 0, so the damage is counted once, by the stage or by the
  // critical part below.
  WeaponPart::PartHit(source, 0, isPenetrateArmor, isMortarProjectile);
  if (!isCriticalPart) return currentBase->StageHit(isMainPart, hitForce, lastHittedProjectle);
  if (IsDestroyed()) return;
  // With a health of 10, a hit of 6 leaves 4 and a second one destroys the part. The check above
  // then stops further hits, so the stage is told of the loss once.
  currentComponentHelth -= hitForce;
  if (currentComponentHelth > 0) return;
  SetIsDestroyed(true);
  currentBase->CannonDestroyed();
  if (destroyedPart) ScatterDebris();
  // The whole parent is hidden, not just this part, after the debris has been released.
  transform.Parent()->object.SetActive(false);
}

void BossPart::PartDestroyed(bool /*allInactive*/) {
  // A part already destroyed, by a hit or by an earlier call, does not scatter twice.
  if (IsDestroyed()) return;
  SetIsDestroyed(true);
  if (!destroyedPart) return;
  ScatterDebris();
  if (partMaterial == WeaponPartMaterial::Wood)
    SoundsManager::PlaySound("WoodBroke", {.maxAmountOnScene = maxDestroySoundCalled});
}

void BossPart::ScatterDebris() {
  destroyedPart->ActivateDebris(nullptr, true);
  if (isFrozen) destroyedPart->SetFrozen();
  // Outside a projectile's trigger there is no projectile to go by, so the part's own position
  // serves.
  destroyedPart->AddVelocityAfterDestruction(lastHittedProjectle ? lastHittedProjectle->Position()
                                                                 : transform.Position());
  PartReactions::ThawForGood(*this);
}

void BossPart::SetFrozen(float duration, bool isPenetrating, bool /*isDivideHealth*/, bool /*isSetFrozenMask*/) {
  // The two unnamed arguments are ignored: the base class gets true for both.
  WeaponPart::SetFrozen(duration, isPenetrating, true, true);
  // Only if the frost has taken: no thaw follows one that was refused.
  if (isMainPart && isFrozen) currentBase->isFrozen = true;
}

void BossPart::DisableFrozen(float /*healthOld*/) {
  WeaponPart::DisableFrozen(-1);
  if (isMainPart) currentBase->isFrozen = false;
}

void BossPart::StartRedirectJoint() {
  for (const Ref<FixedJoint>& joint : GetAll<FixedJoint>()) {
    Ref<Body> support = joint->ConnectedBody();
    // A support is lost if it is gone or hangs under another parent than this part. Once that is
    // found, the remaining joints are cut as well.
    if (!support || support->transform.Parent() != transform.Parent()) needRedirectJoint = true;
    if (!needRedirectJoint) continue;
    object.SetLayer(Layers::Number("Default"));
    joint->SetEnabled(false);
    joint->SetConnectedBody(nullptr);
    // With x and rotation locked the part drops straight down.
    rigid->SetLocks({.x = true, .rotation = true});
  }
}

void BossPart::RedirectJoint(SceneObject& other) {
  Ref<BossPart> support = other.Get<BossPart>();
  // Parts under the same parent can't serve as support, for they belong to the same group.
  if (!support || other.transform.Parent() == transform.Parent() || !other.IsActive()) return;
  if (!support->IsStageStanding() || !support->jointCanConnect) return;
  // Cleared once a support is accepted, so later contacts don't tie the joints again and hits
  // count once more.
  needRedirectJoint = false;
  object.SetLayer(Layers::Number("BossPart"));
  for (const Ref<FixedJoint>& joint : GetAll<FixedJoint>()) {
    joint->autoAnchor = true;  // which acts only at this tying
    joint->SetConnectedBody(support->GetRigidbody());
    joint->SetEnabled(true);
  }
  // Frees x again, so the part can move along with its new support.
  rigid->SetLocks({.rotation = true});
  // Told last, when layer, joints and locks are settled.
  currentBase->JointStabilized();
}
