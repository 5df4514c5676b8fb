/*
 * Runs a trap from dressing to debris. Creation gathers the detector and modules, picks the model
 * for the upgrade and takes health from it; while enabled, the trap listens to its detector.
 * Damage lowers health, and at zero OnTrapDestroyed swaps the whole parts for debris, ends the
 * modules, plays effects and tells listeners. The model is read along the whole way, so models
 * must not be empty.
 */
#include "game/modes/tank/traps/TankModeTrapBase.h"

#include "game/combat/contacts/ContactSource.h"
#include "game/core/GameSide.h"
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/sound/SoundsManager.h"
#include "game/level/props/ObjectDisabler.h"
#include "game/modes/tank/traps/ITrapModule.h"
#include "game/modes/tank/traps/TankModeTrapContactsDetector.h"
#include "game/modes/tank/traps/TankModeTrapPart.h"
#include "runtime/graphics/Sprite.h"
#include "runtime/object/Search.h"
#include "runtime/physics/Contact.h"
#include "runtime/physics/colliders/Collider.h"

namespace {

// A part whose id has no sprite keeps the one it has, but its collider is still fitted. The sprite
// goes first because the collider takes its outline.
void DressTrapParts(const std::vector<Ref<TankModeTrapPart>>& parts, const std::vector<Ref<Sprite>>& sprites) {
  for (const Ref<TankModeTrapPart>& part : parts) {
    if (part->id >= 0 && part->id < std::ssize(sprites)) part->SetSprite(sprites[static_cast<size_t>(part->id)]);
    part->UpdatePhysicsCollider();
  }
}

}  // namespace

void TankModeTrapBase::OnCreated() {
  contactsDetector = Get<TankModeTrapContactsDetector>();
  modules = GetAllBelow<ITrapModule>(Inactive::Include);
  for (const Ref<ITrapModule>& module : modules) module->SetModuleEnabled(true);
  // The modules must be gathered by now, since SetUpgrade hands them the level. Initialize comes
  // after it because health and material are those of the chosen model.
  SetUpgrade(upgrade);
  Initialize();
}

void TankModeTrapBase::SetUpgrade(int id) {
  // With three models, 5 becomes 2 and -1 becomes 0. The outer max also lifts the -1 that an empty
  // list would give.
  upgrade = std::max(std::min(id, static_cast<int>(models.size()) - 1), 0);
  DressTrapParts(parts, BasicModel()->sprites);
  DressTrapParts(destroyedParts, BasicModel()->destroyedSprites);
  for (const Ref<ITrapModule>& module : modules) module->SetUpgrade(upgrade);
}

void TankModeTrapBase::Initialize() {
  health = BasicModel()->health;
  for (const Ref<TankModeTrapPart>& part : parts) part->Initialize(Material());
  for (const Ref<TankModeTrapPart>& part : destroyedParts) part->Initialize(Material());
}

Ref<TankModeTrapModel> TankModeTrapBase::BasicModel() const {
  return upgrade >= 0 && upgrade < std::ssize(models) ? models[static_cast<size_t>(upgrade)] : nullptr;
}

void TankModeTrapBase::OnEnabled() {
  if (!contactsDetector) return;
  contactsDetector->OnDetectAnyColliderAction.Add(this, &TankModeTrapBase::OnDetectAnyCollider);
  contactsDetector->OnDetectProjectileAction.Add(this, &TankModeTrapBase::OnDetectProjectile);
  contactsDetector->OnDetectWeaponPartAction.Add(this, &TankModeTrapBase::OnDetectWeaponPart);
}

void TankModeTrapBase::OnDisabled() {
  if (!contactsDetector) return;
  contactsDetector->OnDetectAnyColliderAction.Remove(this, &TankModeTrapBase::OnDetectAnyCollider);
  contactsDetector->OnDetectProjectileAction.Remove(this, &TankModeTrapBase::OnDetectProjectile);
  contactsDetector->OnDetectWeaponPartAction.Remove(this, &TankModeTrapBase::OnDetectWeaponPart);
}

void TankModeTrapBase::OnDetectWeaponPart(ContactSource source, WeaponPart& part, float) {
  // Staying contact stops here, so a part resting on the trap does not start the effect again and
  // again.
  if (source != ContactSource::HitTrigger && source != ContactSource::HitCollision) return;
  OnWeaponPartHitTrap(part);
  // The subclass has already heard of the part, whichever side it is from. Only the effect is held
  // back for others than the player, unless the model lets enemies do damage.
  if (part.GetWeaponSide() != GameSide::Player1 && !BasicModel()->hasEnemyDamage) return;
  Ref<Collider> collider = part.Get<Collider>();
  if (!collider) return;
  std::vector<Contact> contacts = collider->Contacts();
  // A touch without contact points has no place to show the effect, so none is played.
  if (!contacts.empty() && !contacts.front().points.empty()) TryPlayDamageFx(contacts.front().points.front().place);
}

void TankModeTrapBase::TryPlayDamageFx(Vector2 position) {
  if (Ref<EffectData> effect = BasicModel()->damageFx)
    effect->BuilderAutoReturned(5).WithPosition(position).GetOrCreate();
}

void TankModeTrapBase::OnHitOutside(float damage) {
  health -= damage;
  // Hits on a broken trap also get here, as health stays at or below zero. OnTrapDestroyed turns
  // the repeats away by its flag.
  if (health <= 0) OnTrapDestroyed();
}

// The flag comes first: a module's last blast may reach its own trap.
void TankModeTrapBase::OnTrapDestroyed() {
  if (std::exchange(isDestroyed, true)) return;
  ShowDebris();
  if (isOnDestroyDisableTraps)
    for (const Ref<ITrapModule>& module : modules) {
      module->SetModuleEnabled(false);
      module->OnTrapDestroyed();
    }
  if (const PlaySoundSettings& sound = BasicModel()->destroyedSfx; !sound.soundName.empty())
    SoundsManager::PlaySound(sound);
  TryPlayDamageFx(transform.Position());
  OnDestroyedAction();
  // Sent last, so listeners find the debris out and the modules already told.
  EventManager::TriggerEvent(GameEventType::ON_TANK_TRAP_DESTROYED, {{"trap", this}, {"kill-reward", killReward}});
}

void TankModeTrapBase::ShowDebris() {
  for (const Ref<TankModeTrapPart>& part : parts) part->object.SetActive(false);
  for (const Ref<TankModeTrapPart>& piece : destroyedParts) {
    piece->object.SetActive(true);
    View::ObjectDisabler::Of(piece->object)->EnableClearing(-1);
  }
}
