/*
 * Spreads shield pieces over an area, one in each horizontal strip, and shows them one after
 * another. The base class places the skill and times its end, so it has to run before SpawnArea
 * reads the position.
 */
#include "game/abilities/skills/barriers/SkillMovingShield.h"

#include "game/abilities/skills/barriers/MovingShieldFacade.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/core/values/RangedVector2.h"

namespace Logic::Skills {

Rect SkillMovingShield::SpawnArea() const {
  Vector2 center = Vector2(transform.Position()) + spawnPositionShift;
  return Rect::Between(center - spawnAreaSize / 2, center + spawnAreaSize / 2);
}

void SkillMovingShield::ActivateSkill() {
  SkillTowerShieldPositonSetter::ActivateSkill();
  float duration = GetTargetValue(SkillUpgradeTarget::Duration, 5);
  float count = GetTargetValue(SkillUpgradeTarget::Count, defaultShieldsCount);
  Rect area = SpawnArea();
  // An area from y 0 to 6 with a count of 3 gives strips from 0, 2 and 4, whose pieces appear
  // after 0, 0.3 and 0.6 seconds.
  for (int i = 0; i < count; i++)
    PlacePiece({area.x, area.y + i * area.height / count, area.width, area.height / count}, duration, i * 0.3f);
}

void SkillMovingShield::PlacePiece(const Rect& strip, float duration, float delay) {
  Vector2 place = RangedVector2(strip.Min(), strip.Max()).Random();
  Ref<MovingShieldFacade> piece = Copy(shieldTemplate->object, place, {}, transform)->Get<MovingShieldFacade>();
  instances.push_back(piece);
  piece->SetDuration(duration);
  piece->object.SetActive(false);
  // The timer belongs to the skill, as the piece is inactive until then, and the piece may be gone
  // by the time it fires.
  InvokeDelayed(this, delay, [piece] {
    if (!piece) return;
    piece->object.SetActive(true);
    piece->Activate();
  });
}

void SkillMovingShield::DeactivateSkill() {
  SkillTowerShieldPositonSetter::DeactivateSkill();
  for (const Ref<MovingShieldFacade>& piece : instances)
    if (piece) piece->Deactivate();
}

}  // namespace Logic::Skills
