/*
 * Turns what happens to one limb into something that happens to the whole man: touches, splashes,
 * frost, fire, acid and current all end in calls on his CharacterBase, which holds the health and
 * the states. InitPart has to run first, since it sets that link and the rigid body and notes the
 * spawn pose. While he lives most limbs are out of the physics; ActivateRagdoll brings them in and
 * lets them fall, and ResetPart undoes this for the next life. Current is the one effect with a
 * state of its own here, and it is passed on to the shared one.
 */
#include "game/characters/CharacterPart.h"

#include "game/characters/looks/CharacterLinkerPart.h"
#include "game/combat/damage/DamageType.h"
#include "game/combat/dot/Electriciable.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/Tags.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/helper/Helper.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/meta/progression/AchievementManager.h"
#include "game/meta/progression/AchievementType.h"
#include "game/projectiles/saws/SawProjectileTeeth.h"
#include "runtime/Log.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/colliders/Collider.h"
#include "runtime/physics/joints/HingeJoint.h"

namespace Logic::Character {

void CharacterPart::InitPart(CharacterBase& character) {
  characterController = character;
  rigidbody = Get<::Body>();
  FindSprites();
  defaultLayer = object.Layer();
  // Worked out before the physics is switched off below, because IsKeepingPhysicsSimulation reads
  // it.
  isMainPartByName = IsHead() || IsBody() || IsFrontFoot();
  // Only the first call notes the colliders and the pose. A later one could find the limb where it
  // fell and would take that for its spawn place.
  if (!std::exchange(inited, true)) {
    cachedColliders = AuthoredColliders(object);
    spawnCache.CacheValue(transform.LocalPosition(), [this](Vector3 place) { transform.SetLocalPosition(place); });
    spawnCache.CacheValue(transform.LocalAngles(), [this](Vector3 angles) { transform.SetLocalAngles(angles); });
  }
  DisablePhysicsSimulation();
}

void CharacterPart::FindSprites() {
  if (!relatedLinker) relatedLinker = Get<CharacterLinkerPart>();
  // The linker is filled before its sprite is read on the next line.
  if (relatedLinker) relatedLinker->FillLinkerPart();
  partRenderer = relatedLinker ? relatedLinker->sprite : Get<SpriteRenderer>();
  defaultOrders.clear();
  // A limb can hang below another limb. Sprites that have a different CharacterPart above them are
  // left to that one, or a shift of the whole man would move them twice.
  for (const Ref<SpriteRenderer>& sprite : GetAllBelow<SpriteRenderer>(Inactive::Include))
    if (sprite->GetAbove<CharacterPart>().Get() == this) defaultOrders.emplace_back(sprite, sprite->order);
}

void CharacterPart::ResetPart() {
  // In multiplayer the layer stays as it is.
  if (!Helper::IsMultiplayer()) object.SetLayer(defaultLayer);
  rigidbody->Stop();
  rigidbody->SetKind(BodyKind::Kinematic);
  ResetToSpawnState();  // the animator turns limbs, but would leave them where they fell
  UnfrozenPart();
  ReturnStuckProjectiles();
  // Brings the shift to exactly 0 whatever it was: at 30 it adds -30.
  ShiftSortingOrder(-orderShift);
  if (Ref<HingeJoint> joint = Get<HingeJoint>()) joint->SetEnabled(true);
  DisablePhysicsSimulation();
  // This also ends the current in the whole man, through the Ends handler set up in
  // Implementation.
  if (electriciable) electriciable->Stop();
  object.SetActive(true);
}

void CharacterPart::ReturnStuckProjectiles() {
  // Projectiles that are switched off themselves are left out, though the search finds them too.
  for (const auto& stuck : GetAllBelow<Projectile::BaseProjectile>(Inactive::Include))
    if (stuck->object.ActiveSelf()) stuck->ReturnToPool();
}

void CharacterPart::ShiftSortingOrder(int by) {
  // Orders are worked out from the noted defaults and the running sum, not from what the sprite
  // shows now. A default of 5 shifted by 30 gives 35, and ResetPartOrder gives -35 from there, its
  // sum being -40.
  orderShift += by;
  for (const auto& [sprite, order] : defaultOrders)
    if (sprite) sprite->order = order + orderShift;
}

const std::string& CharacterPart::NormalizedName() const {
  // Built once and kept, so a later change of name goes unseen. The letter is unsigned because
  // std::tolower is undefined for negative values other than EOF.
  if (normalizedName.empty())
    for (unsigned char letter : Name())
      if (letter != '_') normalizedName += static_cast<char>(std::tolower(letter));
  return normalizedName;
}

bool CharacterPart::IsKeepingPhysicsSimulation() const {
  // Both the switching off and the restoring ask this, so the answer should not change between
  // them. Without optimizeStickmanPhysics every part stays in the physics.
  return isBody || isHead || keepPhysicsSimulation || !characterController->optimizeStickmanPhysics || isMainPartByName;
}

void CharacterPart::DisablePhysicsSimulation() {
  if (IsKeepingPhysicsSimulation()) return;
  rigidbody->SetSimulated(false);
  cachedColliders.Disable();
}

void CharacterPart::RestorePhysicsSimulation() {
  if (IsKeepingPhysicsSimulation()) return;
  rigidbody->SetSimulated(true);
  cachedColliders.Restore();
}

void CharacterPart::ActivateRagdoll() {
  // Limbs that were out of the physics must be back in it before they can fall. For the head, body
  // and front foot this does nothing, and only the change to Dynamic sets them loose.
  RestorePhysicsSimulation();
  rigidbody->SetKind(BodyKind::Dynamic);
  rigidbody->SetGravityScale(3.5f);
  rigidbody->SetMass(ragdollMass);
  if (characterController) passage.Open(characterController->ParentWeapon().Get(), object);
}

void CharacterPart::OnTriggerEnter(Collider& other) {
  // Listeners hear of every touch, even on a dead man or before InitPart. Only what follows needs
  // a living one.
  Guarded("a listener to a stickman's part", [&] { TriggerEntered2D(*this, other); });
  if (!characterController || characterController->IsKilled()) return;
  if (other.object.HasTag(Tags::Projectile)) {
    // The projectile is only noted here and takes no health.
    NoteProjectile(other.Get<Projectile::BaseProjectile>());
  } else if (other.object.HasTag(Tags::SawTeeth)) {
    if (auto teeth = other.Get<Projectile::SawProjectileTeeth>()) ProjectileReact(teeth->GetBaseProjectile(object));
  } else if (other.object.HasTag(Tags::Explosive)) {
    // DebrisReact halves the force, so an explosive deals 500. That is below the certain death of
    // CharacterHit, and armour can still soften it.
    DebrisReact(other.object, 1000);
  }
}

void CharacterPart::NoteProjectile(Ref<Projectile::BaseProjectile> projectile) {
  if (!projectile) return;
  if (isHead || isBody) InfoGameplayController::instance->isHitInCharacterHeadOrBody = true;
  // Compares with the projectile's default damage, before any shield or armour: with 10 health and
  // a damage of 12 this part's name is noted.
  if (characterController->StickmanHP() < projectile->GetProjectileDefaultDamage())
    characterController->HitCharacterPartName = Name();
}

void CharacterPart::OnContactEnter(const Contact& contact) {
  if (!characterController || characterController->IsKilled() || !contact.object) return;
  const SceneObject& other = *contact.object;
  if (other.HasTag(Tags::DestroyedCatapultPart) || other.HasTag(Tags::DestroyedProjectilePart))
    DebrisReact(contact.object, contact.relativeVelocity.Length());
  else if (other.HasTag(Tags::Platform) && GetCharacterSide() == GameSide::Player1)
    CharacterHitOutside(characterController->stickmanMaxHP / 2, DamageType::Collision);
}

void CharacterPart::DebrisReact(Ref<SceneObject> debrisPart, float hitForce) {
  if (!characterController->isTakeDebrisDamage || hitForce <= 1 || !debrisPart) return;
  // Comparing before and after shows whether this very hit killed him, so debris falling on a dead
  // man earns nothing.
  bool wasKilled = IsCharacterKilled();
  characterController->CharacterHit(hitForce * 0.5f);
  if (wasKilled || !IsCharacterKilled()) return;
  Ref<IDamageSourceTag> killer = debrisPart->Get<IDamageSourceTag>();
  if (killer && killer->Tags().ContainsAll({"Debris", "Enemy"}))
    Global::AchievementManager::Instance().AchievementProgress(AchievementType::TM_CharacterDebrisKill,
                                                               AchievementRegion::AllGame, 1);
}

void CharacterPart::CharacterHitOutside(float hitForce, DamageType damageType,
                                        Ref<Projectile::BaseProjectile> projectile, bool isPenetration,
                                        bool isShieldPartPenetrate, IDamageSource* source) {
  // The threshold is tested before the protection is taken off. A force of 10 with a protection of
  // 0.3 reaches him as 7, and a force of 1 never does.
  if (hitForce <= 1) return;
  hitForce -= characterController->ArmourLogic().SplashDamageProtectionMultiplier() * hitForce;
  // The hit is passed as neither stuck nor a mortar's, so an active tower shield stops it unless
  // isPenetration is set.
  characterController->CharacterHit(hitForce, projectile, damageType, false, isPenetration, false,
                                    isShieldPartPenetrate, source);
}

void CharacterPart::PlayBloodEffect(float hitForce) {
  // A force of exactly 3 still bleeds.
  if (hitForce < 3 || IsFrozen()) return;
  EffectManager::PlayEffect(EffectManager::EffectsType::CharacterHit, transform.Position(), 2);
  SoundsManager::PlaySound("PlayerBleed", {.maxAmountOnScene = 1});
}

void CharacterPart::SetFrozen(float duration, bool isSetFrozenMask) {
  Ref<Weapon::WeaponGeneric> weapon = characterController->ParentWeapon();  // the fallen may outlast it
  Ref<WeaponPart> front = weapon ? weapon->partForCheckWeaponCanGetDamage : nullptr;
  // A weapon whose front part is still beyond the right edge of the field can't have its crew
  // frozen.
  if (front && front->transform.Position().x > InfoGameplayController::instance->HorizontalExtendRight()) return;
  if (!characterController->isCanFreezing) return;
  if (IsPlayerSide(GetCharacterSide()))
    duration -= characterController->ArmourLogic().FrozenProtectionMultiplier() * duration;
  characterController->SetFrozen(duration, isSetFrozenMask);
}

void CharacterPart::UnfrozenPart() {
  // The hat and the ice belong to the whole man, so this clears all his limbs and not just this
  // one. When every part is reset in turn, the later calls find no ice left.
  characterController->UnfrozenHat();
  characterController->ClearFrozenEffect();
}

void CharacterPart::SetCharacterUnderAcid(float duration, float damage) {
  characterController->SetUnderAcid(duration, damage, *this);
}

void CharacterPart::SetCharacterUnderBlackHole(float duration, float damage, Ref<Transform> projectilePosition) {
  characterController->SetUnderBlackHoleEffect(duration, damage, projectilePosition);
}

bool CharacterPart::CheckWeaponDestructionStatus(int& id) const {
  // The id is written even when the answer is false, and is then -1.
  id = characterController->GetWeaponDestructionState();
  return id != -1;
}

// Each part sparks for itself, but he suffers the current only once.
IElectriciable& CharacterPart::Implementation() {
  if (electriciable) return *electriciable;
  // The tick is left empty on purpose: harm is dealt by the character's own Electriciable, so
  // three sparking limbs don't hurt three times.
  electriciable = std::make_shared<Electriciable>(
      object, [](IDotCompatible::TickArgs) {}, [this] { return GetCharacterSide(); },
      DotMultipleActivationType::MaxDuration);
  Ref<CharacterPart> self = this;
  auto passOn = [this](IDotCompatible::StartArgs start) { PassCurrentOn(start.duration); };
  electriciable->Starts.Add(self, passOn);
  // A current that is renewed must reach him as well as one that starts, so both events pass it
  // on.
  electriciable->Updated.Add(self, passOn);
  // The end of the current in one limb ends it for the whole man.
  electriciable->Ends.Add(self, [this](IDotCompatible::EndArgs) {
    if (characterController) characterController->Implementation().Stop();
  });
  electriciable->Validate.Add(self, [this](ADot::ValidationArgs& start) {
    // This can only add a refusal, never lift one made earlier. A limb that shows no sprite takes
    // no current.
    start.canStart = start.canStart && partRenderer && partRenderer->Enabled() && partRenderer->sprite;
  });
  return *electriciable;
}

void CharacterPart::PassCurrentOn(float duration) {
  if (!characterController) return;
  IElectriciable& whole = characterController->Implementation();
  // The strength is copied before the start, so the shared current runs with that of the limb that
  // passed it on last.
  whole.DamagePerSecond = electriciable->DamagePerSecond;
  whole.ImposeDamage = electriciable->ImposeDamage;
  whole.TryStart(duration);
}

void CharacterPart::OnDisabled() {
  if (electriciable) electriciable->Stop();
}

void CharacterPart::OnDestroyed() {
  // The field is emptied before Dispose runs, so anything called from there finds no current to
  // stop. The exchanged pointer keeps the object alive until the call is over.
  if (electriciable) std::exchange(electriciable, nullptr)->Dispose();
}

}  // namespace Logic::Character
