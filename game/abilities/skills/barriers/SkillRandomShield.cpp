/*
 * Lights mirrors for a while on randomly chosen nodes and turns shots back from them. OnCreated
 * tidies the nodes and derives the counts; ActivateSkill marks a random choice of nodes and starts
 * SpawnParts, which moves nodes from freeNodes to usedNodes as it lights them. Each part's own
 * timer hands its node back through FreeNode. Times are counted at the real pace, so slow motion
 * does not stretch them.
 */
#include "game/abilities/skills/barriers/SkillRandomShield.h"

#include "game/abilities/shields/ReflectionShield.h"
#include "game/abilities/skills/barriers/MovingShieldFacade.h"
#include "game/combat/damage/ProjectileDamagesData.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/combat/repel/ProjectileRepeller.h"
#include "game/core/extensions/CollectionExtensions.h"
#include "game/core/extensions/TransformExtensions.h"
#include "game/core/scenes/PauseStack.h"
#include "game/core/util/CoroutineExtensions.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/physics/Physics.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Skills {
namespace {

using Projectile::BaseProjectile;
using Projectile::RepelSettings;

// At half pace, with a scaler of 2, a frame of 0.01 counts as 0.02.
float RealPacedFrame() { return Time::frame * PauseStack::GetSlowmoInverceScaler(); }

// Where the shot's way meets this shield.
RayHit ImpactOn(const Shield::ReflectionShield& shield, const BaseProjectile& shot, int layer) {
  // The shield may be a trigger, so triggers must be found, while a collider that the ray starts
  // in must not be.
  Physics::Setting triggers(Physics::findsTriggers, true), start(Physics::findsStart, false);
  // The ray starts from the shot's previous physics step, as the contact may already have changed
  // its present course. The mask holds one layer: layer 3 gives 8.
  for (const RayHit& hit : Physics::RayAll(shot.PreviousFixedUpdatePosition(), shot.PreviousFixedUpdateVelocity(),
                                           INFINITY, {.layers = 1 << layer}))
    if (hit.collider == shield.Get<Collider>()) return hit;
  // An empty hit makes Mirrored hand back the repeller's own settings.
  return {};
}

// Takes twice the part of the velocity along the normal away from it. A shot at (10, -4) against a
// normal of (-1, 0) has a dot product of -10, so its image is (-10, -4); a drawn scale of (0.5, 1)
// makes that (-5, -4). The old velocity is scaled by zero, so that the image alone counts.
RepelSettings Mirrored(const Shield::ReflectionShield& shield, const BaseProjectile& shot, int layer,
                       RepelSettings settings) {
  RayHit hit = ImpactOn(shield, shot, layer);
  if (!hit) return settings;
  Vector2 velocity = shot.PreviousFixedUpdateVelocity();
  Vector2 image = velocity - hit.normal * (2 * Dot(velocity, hit.normal));
  Vector2 scale = shield.ReflectedVelocityScaler().Random();
  settings.changeLaunchgedSize = settings.integerVelocityScaler = settings.addTorque = false;
  settings.velocityScaler = RangedVector2(0.0f);
  settings.additionalVelocity = RangedVector2(Vector2{image.x * scale.x, image.y * scale.y});
  return settings;
}

}  // namespace

// Turns the share into a number of nodes: 0.2 of 20 nodes is 4. It must run again whenever the
// settings or the number of nodes change.
void SkillRandomShield::RandomShieldSettings::Validate(const SkillRandomShield& shield) {
  usingNodesCount = usingNodesCountPercentage * static_cast<float>(shield.nodes.size());
  usingNodesCount.ClampToInt();
}

void SkillRandomShield::OnCreated() {
  skillDuration = std::max(skillDuration, 2.0f);
  // Empty nodes go before Validate, which counts the list.
  std::erase_if(nodes, [](const Ref<Transform>& node) { return !node; });
  settings.Validate(*this);
}

void SkillRandomShield::ActivateSkill() {
  SkillTowerShieldPositonSetter::ActivateSkill();
  float duration = GetTargetValue(SkillUpgradeTarget::Duration, skillDuration);
  MarkNodes(duration);
  // The fraction is cut off: 0.6 of 4 nodes is 2.4, so 2 parts are lit at once. At 0 SpawnParts
  // just waits until it is stopped.
  maxPartsCount = static_cast<int>(settings.ShieldPartsCount().Random());
  spawnRoutine = StartRoutine(SpawnParts(duration));
}

void SkillRandomShield::MarkNodes(float duration) {
  freeNodes = nodes;
  Shuffle(freeNodes);
  // The list is shuffled, so its head is a random choice. The limit keeps resize from adding empty
  // nodes.
  freeNodes.resize(std::min(nodes.size(), static_cast<size_t>(settings.UsingNodesCount().Random())));
  usedNodes.clear();
  for (const Ref<Transform>& node : nodes) node->object.SetActive(false);
  for (const Ref<Transform>& node : freeNodes) {
    FindDeepChildB(*node, stayNodeCellName)->Get<ParticleSystem>()->life = {duration, duration};
    node->object.SetActive(true);
  }
}

// Has no end of its own: DeactivateSkill stops it. It waits for a free place first, then for the
// delay, and both count towards elapsed.
Routine SkillRandomShield::SpawnParts(float duration) {
  for (float elapsed = 0;;) {
    for (; std::ssize(usedNodes) >= maxPartsCount || freeNodes.empty(); elapsed += RealPacedFrame())
      co_await NextFrame();
    for (float due = elapsed + settings.spawnDelay.Random(); elapsed < due; elapsed += RealPacedFrame())
      co_await NextFrame();
    Ref<Transform> node = TakeFreeNode();
    // No part is planned beyond the skill's duration: of 10 seconds with 7 gone, a drawn lifetime
    // of 5 becomes 3. With 9.5 gone the remaining 0.5 is below the default minimum of 1, and
    // nothing is lit.
    float lifetime = std::min(settings.shieldPartLifetime.Random(), duration - elapsed);
    if (lifetime >= settings.MinimumLifetime()) LightPart(node, lifetime);
  }
}

// Needs a free node, which SpawnParts has waited for.
Ref<Transform> SkillRandomShield::TakeFreeNode() {
  usedNodes.push_back(freeNodes[Random::Shared().Range(0, static_cast<int>(freeNodes.size()))]);
  std::erase(freeNodes, usedNodes.back());
  return usedNodes.back();
}

// A part may outlive the skill.
void SkillRandomShield::LightPart(Ref<Transform> node, float lifetime) {
  auto part = Copy(shieldPartTemplate->object, node->Position(), node->Rotation())->Get<MovingShieldFacade>();
  part->SetDuration(lifetime);
  part->Activate();
  SetupReflection(*part);
  // The timer belongs to the part and the skill is checked, since the skill may be destroyed
  // first.
  InvokeDelayedScaled(part, lifetime, &PauseStack::GetSlowmoInverceScaler, [skill = Ref<Self>(this), part, node] {
    Destroy(part->object);
    if (skill) skill->FreeNode(node);
  });
}

void SkillRandomShield::FreeNode(Ref<Transform> node) {
  std::erase(usedNodes, node);
  freeNodes.push_back(node);
}

// A mirrored shot stays the enemy's, but on a layer that meets everybody, and with friendly fire.
void SkillRandomShield::SetupReflection(MovingShieldFacade& part) const {
  Ref<Shield::ReflectionShield> shield = part.GetBelow<Shield::ReflectionShield>();
  if (!shield) return;
  shield->Interacted.Add(shield, [shield](Ref<BaseProjectile> shot) {
    shot->Get<Projectile::ProjectileDamagesData>()->SetTempFriendlyFire(true);
    if (shield->Repeller()) shield->Repeller()->TryRepel(shot);
    shot->object.SetLayer(0);
  });
  Ref<Projectile::ProjectileRepeller> repeller = shield->Repeller();
  if (!repeller) return;
  repeller->SetIsRepellingAllowed(true);
  // The layer is copied now, as the skill may be gone when a shot arrives.
  repeller->CustomSettingsGetter = [shield, layer = object.Layer()](Ref<BaseProjectile> shot, RepelSettings& defaults) {
    return Mirrored(*shield, *shot, layer, defaults);
  };
}

// Ends only the lighting of new parts; those already lit run out by their own timers.
void SkillRandomShield::DeactivateSkill() {
  SkillTowerShieldPositonSetter::DeactivateSkill();
  spawnRoutine.Stop();
}

}  // namespace Logic::Skills
