/*
 * Sorts what touches a shield and carries out the common answer. Shots go to ProjectileReact,
 * debris to DebrisReact and catapult parts to CatapultPartReact. ProjectileReact asks LetsThrough
 * first, then shows the hit, lets the shot react, plays the sound and ends in the kind's own
 * ShieldReact. Electric ticks and black holes lower currentHP by separate paths. gameSide decides
 * whose shots pass, so it must be set before the first touch, by InitShield or by the kind itself.
 */
#include "game/abilities/shields/ShieldBase.h"

#include "game/abilities/shields/ShieldEffects.h"
#include "game/abilities/shields/ShieldType.h"
#include "game/combat/contacts/ContactSource.h"
#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/controller/WeaponController.h"
#include "game/combat/damage/Suffering.h"
#include "game/combat/debris/DebrisParticle.h"
#include "game/combat/dot/Electriciable.h"
#include "game/combat/effects/ParticleEmitControl.h"
#include "game/core/Tags.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/records/abilities/ShieldData.h"
#include "game/data/records/weapon/ProjectileType.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/player/tower/Tower.h"
#include "game/projectiles/harpoons/BallistaHarpoonSimple.h"
#include "game/projectiles/saws/SawProjectileTeeth.h"
#include "runtime/math/Random.h"
#include "runtime/physics/Contact.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Shield {

using Projectile::BaseProjectile;
using EffectsType = EffectManager::EffectsType;

namespace {
constexpr int playerShieldLayer = 26, enemyShieldLayer = 22;
constexpr float hitEffectSeconds = 6, plasmaSeconds = 2;

// The tank's red sphere throws shots back too, but looks and treats debris like a destroyer.
bool BouncesDebris(ShieldType type) {
  // The range relies on the order of ShieldType: a value added between these two would bounce
  // debris as well.
  return IsCastleReflector(type) ||
         (type >= ShieldType::TankMode_ShieldRed_HalfSphere && type <= ShieldType::TankMode_ShieldRed_Spin);
}

bool SoundsLikeDestroyer(ShieldType type) {
  return type <= ShieldType::DestroyerSpoon || type == ShieldType::DestroyerFullRecharge;
}

// No pass gets through these, and they don't give way to the tower's shield.
bool IsUnyielding(ShieldType type) { return type == ShieldType::FrozenFull || type == ShieldType::TowerEnergeticFull; }

bool IsDebris(const SceneObject& thing) {
  return thing.HasTag(Tags::DestroyedCatapultPart) || thing.HasTag(Tags::DestroyedProjectilePart);
}

// A harpoon touches with its tip.
Vector2 TouchPoint(BaseProjectile& projectile) {
  bool hasTip = dynamic_cast<Projectile::BallistaHarpoonSimple*>(&projectile) && projectile.transform.ChildCount() > 0;
  return hasTip ? projectile.transform.Child(0)->Position() : projectile.transform.Position();
}
}  // namespace

// The longer overloads store index, upgrade and data first and then end in this virtual one, so an
// override can already read them. It must run before Activate, since it sets the side and the
// weapon that invulnerability is applied to.
void ShieldBase::InitShield(WeaponController& weapon) {
  currentHP = maxHP;
  gameSide = weapon.weaponSide;
  protectingWeapon = weapon.weapon;
  // Without a side the object keeps the layer it has.
  if (gameSide != GameSide::None)
    object.SetLayerBelow(gameSide == GameSide::Player1 ? playerShieldLayer : enemyShieldLayer);
  for (const Ref<ParticleEmitControl>& effect : emitControlDestroyByEmp) {
    effect->InitializeParticle(gameSide);
    effect->object.SetActive(false);
  }
}

void ShieldBase::InitShield(WeaponController& weapon, int index, int upgrade) {
  shieldIndex = index;
  shieldUpgrade = upgrade;
  InitShield(weapon);
}

void ShieldBase::InitShield(WeaponController& weapon, int index, int upgrade, Ref<ShieldData> data) {
  shieldData = data;
  InitShield(weapon, index, upgrade);
}

// Sets neither health, side nor weapon, so a shield in the shop has nothing to protect.
void ShieldBase::InitShieldForShop(int index, int upgrade, Ref<ShieldData> data) {
  shieldIndex = index;
  shieldUpgrade = upgrade;
  shieldData = data;
  object.SetLayerBelow(playerShieldLayer);
}

void ShieldBase::OnDestroyed() {
  if (electriciable) electriciable->Dispose();
}

void ShieldBase::RaiseEnabled() {
  if (shieldCallEvent) EventManager::shieldEnabled(this);
}

void ShieldBase::RaiseDisabled() {
  if (shieldCallEvent) EventManager::shieldDisabled(this);
}

void ShieldBase::SetAllowShieldIgnoring(bool allowed) {
  // Listeners hear of real changes alone; setting the same value again raises nothing.
  if (std::exchange(allowShieldIgnoring, allowed) != allowed) AllowShieldIgnoringChanged(this, allowed);
}

// While the tower has a shield of its own, that one answers.
bool ShieldBase::StandsAside() const {
  Ref<InfoGameplayController> level = InfoGameplayController::instance;
  return !IsUnyielding(shieldType) && gameSide == GameSide::Player1 && level && level->playerTower &&
         level->playerTower->HasShield();
}

void ShieldBase::OnTriggerEnter(Collider& other) {
  if (StandsAside()) return;
  SceneObject& thing = other.object;
  if ((thing.HasTag(Tags::Projectile) && !other.UsedByEffector()) || thing.HasTag(Tags::ProjectileDetector)) {
    // The hit is offered to the shot's detector first, so that harm it does is already in
    // currentHP when ProjectileReact comes to ShieldReact. The shot may be gone afterwards, which
    // is why ProjectileReact looks again whether it is active.
    TakeHitOf(thing);
    ProjectileReact(thing);
  } else if (thing.HasTag(Tags::SawTeeth)) {
    auto teeth = thing.Get<Projectile::SawProjectileTeeth>();
    // The teeth are an object of their own, so the saw they belong to is looked up and passed on
    // in their place. Without one, the touch is ignored.
    if (auto saw = teeth ? teeth->GetBaseProjectile(object) : nullptr) ProjectileReact(saw->object);
  } else if (IsDebris(thing)) {
    DebrisReact(thing);
  } else if (thing.HasTag(Tags::CatapultPart)) {
    CatapultPartReact(thing);
  }
}

// Which of the two hears of a touch first is chance, and a shot that has been removed hears nothing.
void ShieldBase::TakeHitOf(SceneObject& shot) {
  Ref<BaseProjectile> projectile = shot.IsActive() ? shot.Get<BaseProjectile>() : nullptr;
  if (!projectile || !projectile->ContactsDetector || projectile->GetLaunchedSide() == gameSide) return;
  Ref<Collider> own = Get<Collider>();  // a shield that counts hits has none, and takes no damage
  // If the detector has heard of this touch already, HasJustHit keeps the same hit from counting
  // twice.
  if (own && !projectile->HasJustHit(object.Id()))
    projectile->ContactsDetector->DetectObject(ContactSource::HitTrigger, *own, -1);
}

void ShieldBase::OnContactEnter(const Contact& contact) {
  if (StandsAside() || !contact.object) return;
  SceneObject& thing = *contact.object;
  if (thing.HasTag(Tags::Projectile) && thing.Get<BaseProjectile>())
    ProjectileReact(thing);
  else if (IsDebris(thing))
    DebrisReact(thing);
}

void ShieldBase::ProjectileReact(SceneObject& collision) {
  Ref<BaseProjectile> projectile = collision.ActiveSelf() ? collision.Get<BaseProjectile>() : nullptr;
  if (!projectile || LetsThrough(*projectile)) return;
  // A shot that ignores shields still gets its interaction and the sound, but leaves no effect,
  // isn't marked as having hit the weapon and doesn't set off ShieldReact.
  if (!projectile->isIgnoreShields) {
    ShowHit(*projectile);
    if (protectingWeapon) projectile->HitInWeapon(protectingWeapon->object.Id(), false);
  }
  ProjectileInteraction(*projectile);
  PlayHitSound();
  if (!projectile->isIgnoreShields) ShieldReact();
}

// The order matters, because Admit may use up one of the shot's passes. A shot of the shield's own
// side returns before that, and the tests in front of Admit spare the pass when ignoring is off or
// the shield is unyielding.
bool ShieldBase::LetsThrough(BaseProjectile& projectile) {
  if (projectile.GetLaunchedSide() == gameSide) return true;
  if (allowShieldIgnoring && !IsUnyielding(shieldType) && passes.Admit(projectile, 1)) return true;
  if (IsProjectileCanPenetrateShield(projectile.projectileType)) return true;
  // A held shot passes without effect unless it carries the tag that makes it meet shields all the
  // same.
  return projectile.IsStuck && !projectile.CustomTags.HasTag<ReactWithShieldEvenIfProjectileIsStuck>();
}

void ShieldBase::ProjectileInteraction(BaseProjectile& projectile) { projectile.ProjectileShieldReaction(*this); }

// The shield's type is asked before the shot's, so a FrozenVortex goes without an effect only on
// shields that neither bounce debris nor are FrozenFull.
void ShieldBase::ShowHit(BaseProjectile& projectile) {
  Vector2 place = TouchPoint(projectile);
  if (BouncesDebris(shieldType))
    ShieldEffects::Play(EffectsType::ShieldReflect, place, hitEffectSeconds);
  else if (shieldType == ShieldType::FrozenFull)
    ShieldEffects::Play(EffectsType::IceExplosion, place, hitEffectSeconds);
  else if (projectile.projectileType != ProjectileType::FrozenVortex)
    ShowDestruction(place, ShieldEffects::VelocityOf(projectile.object));
}

void ShieldBase::ShowDestruction(Vector2 place, Vector2 velocity) {
  using enum EffectManager::EffectsType;
  bool isGenerator = HasGeneratorEffects();
  ShieldEffects::Play(isGenerator ? GeneratorShieldDestruction : ShieldDestruction, place, hitEffectSeconds);
  ShieldEffects::PlayPlasma(isGenerator ? GeneratorProjectilePlasmaDestroy : ProjectilePlasmaDestroy, place, velocity,
                            plasmaSeconds);
}

void ShieldBase::PlayHitSound() {
  if (!PlaysSharedHitSound()) return;
  // A sound set on the shield itself wins over the two that are chosen by type.
  if (!hitSound.soundName.empty()) return SoundsManager::PlaySound(hitSound);
  SoundsManager::PlaySound(SoundsLikeDestroyer(shieldType) ? shieldHitSound : shieldReflectSound, {.volume = 0.6f});
}

void ShieldBase::DebrisReact(SceneObject& debris) {
  Vector2 place = debris.transform.Position(), velocity = ShieldEffects::VelocityOf(debris);
  if (BouncesDebris(shieldType)) {
    ShieldEffects::Play(EffectsType::ShieldReflect, place, hitEffectSeconds);
    Vector2 stray{Random::Shared().Range(0.0f, 5.0f), Random::Shared().Range(-5.0f, 5.0f)};
    // Subtracting the old velocity turns the piece back, and the stray part scatters it: debris at
    // (-8, 2) with a stray of (3, -1) leaves at (11, -3).
    if (Ref<Body> body = debris.Get<Body>()) body->SetVelocity(stray - velocity);
  } else {
    ShowDestruction(place, velocity);
    if (Ref<DebrisParticle> piece = debris.Get<DebrisParticle>())
      piece->ForceDeactivate();
    else
      debris.SetActive(false);
  }
  // No health is taken for debris here; the kind just reacts as it does to a hit.
  ShieldReact();
  PlayHitSound();
}

void ShieldBase::CatapultPartReact(SceneObject& collision) { ShieldEffects::RepelWormTail(collision); }

void ShieldBase::SetBlackHoleEffect(float duration, float damage, Ref<Transform> projectilePosition) {
  if (!object.IsActive()) return;
  // Harm is scaled by reach at each call, not once at the start: 10 harm at a reach of 0.5 takes 5
  // health.
  auto drain = [this, projectilePosition](float harm) {
    currentHP -= harm * ReachOfBlackHole(projectilePosition, transform);
  };
  StartRoutine(Suffer(duration, damage, HarmPace::Unslowed, drain, {}));
}

// A shield earths what strikes it: it takes one tick only.
IElectriciable& ShieldBase::Implementation() {
  if (electriciable) return *electriciable;
  auto onTick = [this](IDotCompatible::TickArgs tick) {
    // Health must fall before ShieldReact, which is where a kind may find it at zero and go down.
    // Stop then ends the effect after this one tick.
    ShieldHit(tick.damage);
    ShieldReact();
    electriciable->Stop();
  };
  electriciable = std::make_shared<Electriciable>(
      object, onTick, [this] { return gameSide; }, DotMultipleActivationType::MaxDuration);
  electriciable->Effect = EffectsType::None;
  return *electriciable;
}

void ShieldBase::OnEMPWaveReact() {
  if (!object.IsActive()) return;
  for (const Ref<ParticleEmitControl>& effect : emitControlDestroyByEmp) {
    effect->EnableEmittion(true);
    effect->ResetScale();
    // The lambda holds the effect and not the shield, and it runs only if the shield still exists
    // when the effect is over. It resets the local position so that the next wave starts from the
    // right place.
    ShieldEffects::ShowUntilOver(*effect, this, [effect] {
      effect->DisableEmittion(true);
      effect->object.SetActive(false);
      effect->ResetLocalPosition();
    });
  }
}

}  // namespace Logic::Shield
