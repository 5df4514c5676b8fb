/*
 * Raises a wall at the tower's shield position for a limited time and answers whatever touches it.
 * Raise places it at zero size and starts two routines: Switch swells it to full size, and
 * EndOfWork waits for the duration and then runs Switch again to shrink and remove it. In between,
 * the OnDetect methods remove shots and debris, hit weapon parts and kill characters, and removals
 * make the wall pulse through ShieldReact. Switch and the pulse both drive the transform's scale,
 * so the end of work stops both before it shrinks the wall.
 */
#include "game/abilities/shields/TowerShieldSkill.h"

#include "game/abilities/shields/ShieldEffects.h"
#include "game/characters/CharacterPart.h"
#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/debris/ProjectileDebrisParticle.h"
#include "game/combat/debris/WeaponDebrisParticle.h"
#include "game/combat/effects/ParticleEmitControl.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/sound/SoundsManager.h"
#include "game/enemies/bosses/santa/SantaBoss.h"
#include "game/enemies/bosses/saws/RipperBoss.h"
#include "game/enemies/bosses/worm/DrillWormBoss.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/physics/colliders/PolygonCollider.h"

namespace Logic::Skills {

void TowerShieldSkill::InitializeSkill(Ref<Global::ILevelSkillControl> manager, int skillUpgrade) {
  SkillBase::InitializeSkill(manager, skillUpgrade);
  // Without the effect the emit control stays null, and OnEMPWaveReact then does nothing.
  if (!effectDestroyByEmp) return;
  emitControlDestroyByEmp = effectDestroyByEmp->Get<ParticleEmitControl>();
  emitControlDestroyByEmp->InitializeParticle(GameSide::Player1);
}

void TowerShieldSkill::ActivateSkill() {
  if (isActive) return;
  Raise();
  SoundsManager::PlaySound(activateSkillSound);
}

void TowerShieldSkill::Raise() {
  if (effectDestroyByEmp) effectDestroyByEmp->object.SetActive(false);
  // Comes before Switch, which swells the wall from the zero scale set here.
  SetupPosition();
  isActive = switchingOn = true;
  switching = StartRoutine(Switch());
  StartRoutine(EndOfWork());
}

void TowerShieldSkill::SetupPosition() {
  Ref<Transform> point = skillManager->GetPlayerTowerShieldPosition();
  // A shield already standing at this point is destroyed, so the new one replaces it. An override
  // that uses another parent leaves it alone.
  if (point->ChildCount() > 0) Destroy(point->Child(0)->object);
  transform.SetLocalScale({});
  transform.SetParent(point, false);
  transform.SetLocalPosition({});
}

// An outline is costly to lay anew at every size.
Routine TowerShieldSkill::Switch() {
  // One routine serves both directions. The flag is read at the start to choose the size and after
  // the swelling to decide on removal.
  targetScale = switchingOn ? activeScale : inactiveScale;
  Ref<PolygonCollider> outline = Get<PolygonCollider>();
  if (outline) outline->SetEnabled(false);
  co_await ShieldEffects::Swell(transform, activeScale + ShieldEffects::bulge, targetScale,
                                [] { return 7 * Time::step; });
  // Removal waits until the wall has shrunk, so it doesn't vanish at full size.
  if (!switchingOn) DeactivateSkill();
  if (outline) outline->SetEnabled(true);
}

Routine TowerShieldSkill::EndOfWork() {
  co_await Seconds(GetTargetValue(SkillUpgradeTarget::Duration, skillDuration));
  // A shield that was ended by other means meanwhile must not be shrunk and removed a second time.
  if (!isActive) co_return;
  isActive = switchingOn = false;
  switching.Stop();
  // A pulse left running would pull the scale back to activeScale while the wall is shrinking.
  pulse.Stop();
  switching = StartRoutine(Switch());
}

void TowerShieldSkill::DeactivateSkill() { StopAndRemove(); }

void TowerShieldSkill::OnDetectProjectile(ContactSource, Projectile::BaseProjectile& projectile, float) {
  if (!projectile.object.IsActive() || LetsThrough(projectile)) return;
  // A position of exactly zero gets no effects, but the shot is still removed. Place and velocity
  // are read before the pool takes it back.
  if (Vector3 place = projectile.transform.Position(); place != Vector3()) {
    ShieldEffects::PlayPlasma(EffectManager::EffectsType::ProjectilePlasmaDestroy, place,
                              ShieldEffects::VelocityOf(projectile.object), 1);
    ShieldEffects::Play(EffectManager::EffectsType::ShieldDestruction, place, 3);
  }
  projectile.ReturnToPool();
  ShieldReact();
}

bool TowerShieldSkill::LetsThrough(Projectile::BaseProjectile& projectile) {
  // Player1's shots and those without a contacts detector pass even a shield that can't be
  // penetrated, because this comes before that question.
  if (!projectile.ContactsDetector || projectile.GetLaunchedSide() == GameSide::Player1) return true;
  // The order matters, as Admit spends a pass. A shield that can't be penetrated never reaches it,
  // while a shot that ignores shields anyway is still asked to pay first.
  return CanBePenetrated() && (passes.Admit(projectile, 1) || projectile.isIgnoreShields ||
                               std::ranges::count(canPenetrateProjectile, projectile.projectileType) > 0);
}

void TowerShieldSkill::OnDetectCharacterPart(ContactSource, Character::CharacterPart& part, float) {
  Ref<Character::CharacterBase> stickman = part.CharacterController();
  if (stickman && !stickman->IsInvulnerability) stickman->CharacteKilled();
}

void TowerShieldSkill::OnDetectWeaponPart(ContactSource, WeaponPart& part, float) {
  if (part.isIgnoreTowerShield) return;
  // A part without a unit gives null, which fails each cast below, so it takes the hit like an
  // ordinary part.
  Weapon::WeaponGeneric* unit = part.WeaponBase().Get();
  // The worm is pushed back rather than damaged, and the two bosses after it are left untouched.
  // Other units' parts take a hit of 10000.
  if (dynamic_cast<Weapon::DrillWormBoss*>(unit)) return ShieldEffects::RepelWormTail(part.object);
  if (dynamic_cast<Weapon::RipperBoss*>(unit) || dynamic_cast<Weapon::SantaBoss*>(unit)) return;
  part.PartHit(this, 10000, false, false);
}

void TowerShieldSkill::OnDetectDestroyedWeaponPart(ContactSource, WeaponDebrisParticle& debris, float) {
  DebrisReact(debris.object);
}

void TowerShieldSkill::OnDetectDestroyedProjectilePart(ContactSource, Projectile::ProjectileDebrisParticle& debris,
                                                       float) {
  DebrisReact(debris.object);
}

void TowerShieldSkill::DebrisReact(SceneObject& debris) {
  Ref<DebrisParticle> piece = debris.Get<DebrisParticle>();
  if (!piece) return;
  // Taken before ForceDeactivate, since the plasma played afterwards still needs the motion the
  // piece had.
  Vector2 place = debris.transform.Position(), velocity = ShieldEffects::VelocityOf(debris);
  ShieldEffects::Play(EffectManager::EffectsType::ShieldDestruction, place, 3);
  piece->ForceDeactivate();
  ShieldReact();
  ShieldEffects::PlayPlasma(EffectManager::EffectsType::ProjectilePlasmaDestroy, place, velocity, 2);
}

void TowerShieldSkill::ShieldReact() {
  // While the wall is shrinking isActive is already false, so late hits make no sound and can't
  // swell it again.
  if (!isActive) return;
  SoundsManager::PlaySound(shieldHitSound);
  // A new hit replaces the running pulse, so two of them don't write the scale at once.
  pulse.Stop();
  pulse = StartRoutine(
      ShieldEffects::Swell(transform, activeScale + ShieldEffects::bulge, activeScale, [] { return 10 * Time::step; }));
}

void TowerShieldSkill::OnEMPWaveReact() {
  Ref<ParticleEmitControl> effect = emitControlDestroyByEmp;
  if (!effect) return;
  effect->EnableEmittion(true);
  // The callback captures its own reference to the effect and not this object, so it needs nothing
  // from the shield when it runs.
  ShieldEffects::ShowUntilOver(*effect, this, [effect] { effect->DisableEmittion(false); });
}

}  // namespace Logic::Skills
