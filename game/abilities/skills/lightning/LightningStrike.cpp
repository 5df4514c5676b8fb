/*
 * Runs a bolt in two stages. Strike shows the effect and sets a timer for the travel time; Arrive
 * then searches along the path and around its end, hands the colliders found to the
 * ContactReactionArea, and raises Hits. The area's effects carry the damage, which is set before
 * each hand-over, so the order of those steps matters.
 */
#include "game/abilities/skills/lightning/LightningStrike.h"

#include "game/combat/contacts/ContactReactionArea.h"
#include "game/combat/contacts/ContactSource.h"
#include "game/combat/reactions/IHasDamageEffect.h"
#include "game/combat/reactions/IHasImposeDamageEffect.h"
#include "game/core/pools/ObjectPools.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/PauseStack.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/CoroutineExtensions.h"
#include "runtime/physics/Physics.h"
#include "runtime/physics/colliders/BoxCollider.h"

namespace {

void HandOverStruck(const std::vector<Ref<Collider>>& struck, ContactReactionArea& area) {
  for (const Ref<Collider>& collider : struck)
    if (collider) area.OnDetectObject(ContactSource::Splash, *collider, -1);
}

// Sets one bit for each layer that meets the given one: layers 0 and 3 give 1 + 8 = 9. The shift
// is unsigned because layer 31 would reach the sign bit.
int LayersMetBy(int own) {
  unsigned mask = 0;
  for (int layer = 0; layer < Layers::Count; layer++)
    if (Layers::Meet(own, layer)) mask |= 1u << layer;
  return static_cast<int>(mask);
}

}  // namespace

Ref<ContactReactionArea> LightningStrike::ReactionsArea() const { return Get<ContactReactionArea>(); }

// With the tower at x -8, the right edge at 12 and a groundArea of 0.25 to 1, x runs from -3 to
// 12; y is the tower's height alone.
RangedVector2 LightningStrike::ActualGroundRange() const {
  InfoGameplayController& level = *InfoGameplayController::instance;
  Vector3 tower = level.towerPosition->Position();
  return {groundArea * (level.HorizontalExtendRight() - tower.x) + tower.x, RangedFloat(tower.y)};
}

void LightningStrike::StrikeVertical(float fromX) {
  Vector2 start{fromX, InfoGameplayController::instance->VerticalExtendTop()};
  // Without ground below no bolt is sent, and Hits is not raised.
  if (RayHit ground = Physics::Ray(start, {0, -1}, INFINITY, {.layers = Settings.groundLayer}))
    Strike(start, ground.place);
}

void LightningStrike::Strike(Vector2 from, Vector2 to) {
  HitArgs bolt{from, to, Settings};
  LieAlong(from, to, Settings.lightningWidth);
  // A length of 18 at speed 180 takes 0.1 seconds. Speed 0 must not reach the division, and a
  // negative speed counts by its size.
  float travelTime = Settings.moveSpeed == 0 ? 0 : Distance(from, to) / std::fabs(Settings.moveSpeed);
  bolt.settings.stayDuration = travelTime;
  SoundsManager::PlaySound(sfx);
  LightningStrikeEffect& look = Show(bolt);
  // Path and width are taken now, because the look is due back in its pool when the bolt arrives.
  // The line's growth uses the same scaler, so harm and picture keep step in slow motion.
  InvokeDelayedScaled(
      this, travelTime, &PauseStack::GetSlowmoInverceScaler,
      [this, bolt, path = look.DrawPath(), width = look.LigthningWidthCurve()] { Arrive(bolt, path, width); });
}

void LightningStrike::LieAlong(Vector2 from, Vector2 to, float width) {
  transform.SetPosition((from + to) / 2);
  transform.SetRotation(Quaternion::Turn((to - from).Angle()));
  BoxCollider& box = *Get<BoxCollider>();
  box.SetEnabled(false);
  box.SetSize({Distance(from, to), 5 * width});
  box.SetOffset({});
}

LightningStrikeEffect& LightningStrike::Show(const HitArgs& bolt) {
  LightningStrikeEffect& look = *ObjectPools::WithInit(lightningTemplate->object)
                                     .WithAutoReturn(bolt.settings.stayDuration, false)
                                     .GetOrCreate()
                                     ->Get<LightningStrikeEffect>();
  look.Start->SetPosition(bolt.from);
  look.End->SetPosition(bolt.to);
  look.SetLinesWidth(bolt.settings.lightningWidth);
  look.AutoAnimation = false;
  look.DrawPathDuration = bolt.settings.stayDuration;
  // Passes the anchors on and reads the duration, so both must be set before it.
  look.TriggerAnimation();
  return look;
}

void LightningStrike::Arrive(const HitArgs& bolt, const std::vector<Vector3>& path, const WidthCurve& width) {
  DetectHits(bolt.settings, path, width);
  if (HitEffect != EffectManager::EffectsType::None) EffectManager::PlayEffect(HitEffect, bolt.to, 3.0f);
  // Comes last: the hand-over is done by now, and a listener may call Strike again from here, as
  // the chain does.
  Hits(bolt);
}

void LightningStrike::DetectHits(const LightningStrikeSettings& settings, const std::vector<Vector3>& path,
                                 const WidthCurve& widthProvider) {
  ContactReactionArea& area = *ReactionsArea();
  Physics::Setting triggers(Physics::findsTriggers, true), start(Physics::findsStart, true);
  PhysicsFilter filter{.layers = LayersMetBy(object.Layer())};
  SetDamages(area, settings.imposeDamageOnPath, settings.effectDpsOnPath);
  if (settings.hitDetection == HitDetectionType::None || path.empty()) return;
  DetectPathOverlapBox(path, area, widthProvider, settings.lightningWidth, filter);
  std::vector<Ref<Collider>> around = Physics::OverlapCircle(path.back(), settings.hitGroundRaduis, filter);
  // The effects hold one set of damages at a time, so the switch waits until the path is dealt
  // with. By default the path has 10 and 2 per second, the end 30 and 5; a collider in both is
  // handed over twice.
  SetDamages(area, settings.imposeDamageOnExplosion, settings.effectDpsOnExplosion);
  HandOverStruck(around, area);
}

void LightningStrike::DetectPathOverlapBox(const std::vector<Vector3>& path, ContactReactionArea& reactionArea,
                                           const WidthCurve& lineWidth, float lineWidthMultiplier,
                                           const PhysicsFilter& contactFilter) {
  // A collider that crosses two segments is handed over for each. The test adds to i, since size()
  // - 1 would wrap on an empty path.
  for (size_t i = 0; i + 1 < path.size(); i++) {
    Vector2 from = path[i], to = path[i + 1];
    // x is the bolt's thickness and y the segment's length, which is why the turn is measured from
    // straight up.
    Vector2 size{lineWidth((i + 0.5f) / path.size()) * lineWidthMultiplier, Distance(from, to)};
    HandOverStruck(Physics::OverlapBox((from + to) / 2, size, SignedAngle({0, 1}, to - from), contactFilter),
                   reactionArea);
  }
}

void LightningStrike::SetDamages(ContactReactionArea& reactionArea, float imposeDamage, float dps) {
  for (const Ref<EffectContactsReaction>& effect : reactionArea.Effects()) {
    if (auto* sudden = dynamic_cast<IHasImposeDamageEffect*>(effect.Get())) sudden->SetImposeDamage(imposeDamage);
    if (auto* lasting = dynamic_cast<IHasDamageEffect*>(effect.Get())) lasting->SetDamagePerSecond(dps);
  }
}
