#pragma once
#include "game/abilities/skills/lightning/LightningStrikeEffect.h"
#include "game/combat/effects/EffectManager.h"
#include "game/core/sound/PlaySoundSettings.h"
#include "game/core/values/RangedFloat.h"
#include "game/core/values/RangedVector2.h"
#include "runtime/object/Layers.h"

class ContactReactionArea;
struct PhysicsFilter;

// A bolt that runs from one point to another. When it arrives, all that lies on its way and around its end is handed
// to the ContactReactionArea beside it, whose effects do the harm.
class LightningStrike : public Component {
 public:
  INNER_ENUM(HitDetectionType, None = 0, PathOverlapBox = 1)

  struct LightningStrikeSettings {
    HitDetectionType hitDetection = HitDetectionType::PathOverlapBox;
    LayerMask groundLayer;   // what a vertical strike lands on
    float moveSpeed = 180;   // 0: it is there at once
    float stayDuration = 0;  // tells listeners how long it ran
    float lightningWidth = 0.7f;
    float hitGroundRaduis = 3;
    float imposeDamageOnPath = 10, effectDpsOnPath = 2;
    float imposeDamageOnExplosion = 30, effectDpsOnExplosion = 5;
    RECORD(hitDetection, groundLayer, moveSpeed, stayDuration, lightningWidth, hitGroundRaduis, imposeDamageOnPath,
           effectDpsOnPath, imposeDamageOnExplosion, effectDpsOnExplosion)

    static LightningStrikeSettings Default() { return {}; }
  };
  struct HitArgs {
    Vector3 from, to;
    LightningStrikeSettings settings;
  };
  using WidthCurve = LightningStrikeEffect::WidthCurve;

  RangedFloat groundArea{0, 1};  // shares of the way from the tower to the view's right edge
  Ref<LightningStrikeEffect> lightningTemplate;
  PlaySoundSettings sfx;
  LightningStrikeSettings Settings;
  EffectManager::EffectsType HitEffect = EffectManager::EffectsType::None;
  FIELDS(LightningStrike, Component, groundArea, lightningTemplate, sfx, Settings, HitEffect)

  Event<HitArgs> Hits;

  void Strike(Vector2 from, Vector2 to);
  // From the top of the view onto the ground, if there is any.
  void StrikeVertical() { StrikeVertical(ActualGroundRange().x.Random()); }
  void StrikeVertical(float fromX);
  RangedVector2 ActualGroundRange() const;
  Ref<ContactReactionArea> ReactionsArea() const;

  void DetectHits(const LightningStrikeSettings& settings, const std::vector<Vector3>& path,
                  const WidthCurve& widthProvider);
  static void SetDamages(ContactReactionArea& reactionArea, float imposeDamage, float dps);
  static void DetectPathOverlapBox(const std::vector<Vector3>& path, ContactReactionArea& reactionArea,
                                   const WidthCurve& lineWidth, float lineWidthMultiplier,
                                   const PhysicsFilter& contactFilter);

 private:
  void LieAlong(Vector2 from, Vector2 to, float width);
  LightningStrikeEffect& Show(const HitArgs& bolt);
  void Arrive(const HitArgs& bolt, const std::vector<Vector3>& path, const WidthCurve& width);
};
