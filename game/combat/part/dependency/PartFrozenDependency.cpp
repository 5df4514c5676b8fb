/*
 * Sorts each linked object into a kind once, on creation, and later freezes or thaws it by that
 * kind. Particles are switched off and on and springs have calls of their own; the rest are tried
 * as a weapon part, then as a freezable part, then as the wearer of an added look. Each direction
 * has its own flag, which ends the round when parts are linked in a circle.
 */
#include "game/combat/part/dependency/PartFrozenDependency.h"

#include "game/combat/effects/FrozenLook.h"
#include "game/combat/part/WeaponPart.h"
#include "game/player/tower/SpringRenderer.h"
#include "runtime/Log.h"
#include "runtime/graphics/renderers/ParticleSystem.h"

void PartFrozenDependency::OnCreated() {
  for (const Ref<SceneObject>& dependency : depedencies)
    if (dependency) links.push_back(LinkTo(*dependency));
}

PartFrozenDependency::Link PartFrozenDependency::LinkTo(SceneObject& dependency) {
  if (dependency.Get<ParticleSystem>()) return {dependency, DependencyType::Particle, nullptr};
  if (dependency.Get<SpringRenderer>()) return {dependency, DependencyType::SpringRenderer, nullptr};
  // Also the kind of everything that is neither particles nor a spring, not of weapon parts alone.
  Link link{dependency, DependencyType::WeaponPart, nullptr};
  if (dependency.Get<IFreezablePart>() || dependency.Get<FrozenLook>()) return link;
  // Only a look added here is switched by Freeze and Thaw; one that the object already had is left
  // alone. It stays off until the first freeze.
  link.addedLook = dependency.Add<FrozenLook>();
  link.addedLook->SetEnabled(false);
  return link;
}

void PartFrozenDependency::FreezeDependencies(float duration) {
  // If A freezes B and B is linked back to A, the inner call for A finds the flag set and returns
  // here instead of going round forever.
  if (std::exchange(freezeRecursionDefence, true)) return;
  for (const Link& link : links)
    if (link.object) Guarded("freezing", [&] { Freeze(link, duration); });
  freezeRecursionDefence = false;
}

void PartFrozenDependency::UnfreezeDependency() {
  if (std::exchange(unfreezeRecursionDefence, true)) return;
  for (const Link& link : links)
    if (link.object) Guarded("thawing", [&] { Thaw(link); });
  unfreezeRecursionDefence = false;
}

void PartFrozenDependency::Freeze(const Link& link, float duration) {
  if (link.type == DependencyType::Particle) return link.object->SetActive(false);
  if (link.type == DependencyType::SpringRenderer) return link.object->Get<SpringRenderer>()->SetFrozen();
  // Penetrating, so the invulnerability of its unit does not spare a linked part. One that cannot
  // freeze falls through to the checks below.
  if (Ref<WeaponPart> part = link.object->Get<WeaponPart>(); part && part->isPartCanFrozen)
    return part->SetFrozen(duration, true, false, true);
  if (Ref<IFreezablePart> freezable = link.object->Get<IFreezablePart>()) return freezable->Freeze(duration);
  if (link.addedLook && link.object->IsActive()) link.addedLook->SetEnabled(true);
}

// Has no branch for WeaponPart as such: SetFrozen was given the duration and starts a thaw of its
// own.
void PartFrozenDependency::Thaw(const Link& link) {
  if (link.type == DependencyType::Particle) return link.object->SetActive(true);
  if (link.type == DependencyType::SpringRenderer) return link.object->Get<SpringRenderer>()->Unfrozen();
  if (Ref<IFreezablePart> freezable = link.object->Get<IFreezablePart>()) return freezable->Unfreeze();
  if (link.addedLook) link.addedLook->SetEnabled(false);
}
