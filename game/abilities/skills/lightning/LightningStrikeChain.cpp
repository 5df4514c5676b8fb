/*
 * Leads one bolt from enemy to enemy. Strike picks the first victim, HitOneOf sends the bolt, and
 * its landing calls OnHits, which picks the next among those in reach and not yet hit. When
 * maxHitCount is reached or no candidate is left, ChainEnds is raised.
 */
#include "game/abilities/skills/lightning/LightningStrikeChain.h"

#include "game/characters/CharacterPart.h"
#include "game/core/extensions/CharacterExtensions.h"
#include "game/core/extensions/CollectionExtensions.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

namespace {

std::vector<Ref<Logic::Character::CharacterBase>> StickmenOpenToChain() {
  if (!InfoGameplayController::instance) return {};
  return GetCharactersAvailableForForcedKill(InfoGameplayController::instance->aliveEnemyCharacters);
}

Ref<Logic::Character::CharacterPart> LimbToStrike(const Logic::Character::CharacterBase& stickman) {
  if (stickman.Body()) return stickman.Body();
  if (stickman.Head()) return stickman.Head();
  return stickman.PartList().empty() ? nullptr : RandomElement(stickman.PartList());
}

}  // namespace

void LightningStrikeChain::Strike() {
  hittedCharacters.clear();
  if (!InfoGameplayController::instance) return ChainEnds();
  InfoGameplayController& level = *InfoGameplayController::instance;
  HitOneOf(StickmenOpenToChain(),
           {level.towerPosition->Position().x, level.VerticalExtendTop() + lightningTemplate->Settings.lightningWidth});
}

void LightningStrikeChain::HitOneOf(const std::vector<Ref<Stickman>>& candidates, Vector2 from) {
  if (candidates.empty()) return ChainEnds();
  Ref<Stickman> victim = RandomElement(candidates);
  // Noted when the bolt sets out, so a stickman who survives it isn't chosen again.
  hittedCharacters.insert(victim->Id());
  Ref<Logic::Character::CharacterPart> limb = LimbToStrike(*victim);
  if (!limb) return;
  // Made at the first strike and kept. The listener is added only here; added at each jump, it
  // would answer one landing several times.
  if (!lightning) {
    lightning = Copy(lightningTemplate, transform);
    lightning->Hits.Add(this, &LightningStrikeChain::OnHits);
  }
  lightning->Settings = LightningSettings;
  lightning->Settings.stayDuration = 0;
  lightning->Strike(from, limb->transform.Position());
}

void LightningStrikeChain::OnHits(LightningStrike::HitArgs hit) {
  // With a maxHitCount of 5 the fifth landing ends the chain. The first bolt flies even at 0, as
  // the count is tested only on landing.
  if (std::ssize(hittedCharacters) >= maxHitCount) return ChainEnds();
  std::vector<Ref<Stickman>> candidates = StickmenOpenToChain();
  std::erase_if(candidates, [&](const Ref<Stickman>& stickman) {
    return hittedCharacters.contains(stickman->Id()) || !IsInReach(*stickman, hit.to);
  });
  HitOneOf(candidates, hit.to);
}

// Measures to the nearest edge of a part's bounds, not to its centre. Bounds of 2 by 2 around (4,
// 0), seen from (0, 4), leave gaps of 3 and 3, about 4.24 in all, which is within a radius of 5.
// From inside the bounds the gap is 0.
bool LightningStrikeChain::IsInReach(const Stickman& stickman, Vector2 from) const {
  return std::ranges::any_of(stickman.PartList(), [&](const Ref<Logic::Character::CharacterPart>& limb) {
    if (!limb || !limb->PartRenderer()) return false;
    Rect bounds = limb->PartRenderer()->Bounds();
    Vector2 apart = from - bounds.Center(), half = bounds.Size() / 2;
    Vector2 gap{std::max(std::fabs(apart.x) - half.x, 0.0f), std::max(std::fabs(apart.y) - half.y, 0.0f)};
    return gap.Length() <= chainRadius;
  });
}
