/*
 * Changes how objects look: canvas rectangles, colours, emission, animator flags and the sprites
 * they refer to. The small setters alter the object they are given, and those that return it allow
 * calls to be chained. RemoveBundleDependency works on enemy templates instead, walking each one
 * for the kinds of parts that hold a sprite.
 */
#include "game/characters/looks/CharacterLinkerPart.h"
#include "game/combat/debris/WeaponDebrisParticle.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/components/PreBuildTag.h"
#include "game/core/extensions/VectorExtensions.h"
#include "game/core/util/helper/Helper.h"
#include "game/data/records/bundle/AssetBundleEnemyData.h"
#include "runtime/animation/Animator.h"
#include "runtime/canvas/RectTransform.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/Sprite.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/graphics/renderers/TrailRenderer.h"
#include "runtime/text/Format.h"

RectTransform& Helper::SetHeight(RectTransform& rectTransform, float height) {
  rectTransform.SetSizeBeyondAnchors(WithY(rectTransform.SizeBeyondAnchors(), height));
  return rectTransform;
}

RectTransform& Helper::SetWidth(RectTransform& rectTransform, float width) {
  rectTransform.SetSizeBeyondAnchors(WithX(rectTransform.SizeBeyondAnchors(), width));
  return rectTransform;
}

RectTransform& Helper::SetAnchorX(RectTransform& rectTransform, float xPos) {
  rectTransform.SetPlace(WithX(rectTransform.Place(), xPos));
  return rectTransform;
}

RectTransform& Helper::SetAnchorY(RectTransform& rectTransform, float yPos) {
  rectTransform.SetPlace(WithY(rectTransform.Place(), yPos));
  return rectTransform;
}

TrailRenderer& Helper::SetAlpha(TrailRenderer& target, float alpha) {
  // Both ends of the trail take the same alpha, so a fade from one to the other is lost.
  target.color.a = target.endColor.a = alpha;
  return target;
}

void Helper::SetColor(SceneObject& obj, Color color) {
  // Inactive systems are included, so they already have the colour when they are switched on
  // later.
  for (const Ref<ParticleSystem>& system : obj.GetAllBelow<ParticleSystem>(Inactive::Include)) system->color = color;
}

ParticleSystem& Helper::SetEmissionState(ParticleSystem& system, bool state) {
  system.emitting = state;
  return system;
}

void Helper::SortSpritesArray(std::vector<Ref<Sprite>>& sprites) {
  // Numbers come before all other names, or a mix of both would have no order.
  auto rank = [](Ref<Sprite> sprite) {
    // A missing sprite gets an empty name here, but the first member of the tuple still puts it
    // behind all real ones.
    std::string name = sprite ? sprite->Name() : "";
    std::optional<int> number = ParseInt(name);
    // The cast matters because tolower is undefined for negative char values, which bytes beyond
    // ASCII may have.
    for (char& letter : name) letter = static_cast<char>(std::tolower(static_cast<unsigned char>(letter)));
    // False sorts before true, so the order is numbers by value, then names regardless of case,
    // then empty references: "10", "b", "2", "A" become "2", "10", "A", "b".
    return std::tuple(!sprite, !number, number, name);
  };
  std::stable_sort(sprites.begin(), sprites.end(), [&](Ref<Sprite> a, Ref<Sprite> b) { return rank(a) < rank(b); });
}

// The templates themselves are changed, so copies made from them afterwards start without these
// sprites.
void Helper::RemoveBundleDependency(Ref<AssetBundleEnemyData> enemyData) {
  if (!enemyData) return;
  auto clear = [](Ref<SpriteRenderer> renderer) {
    if (renderer) renderer->sprite = nullptr;
  };
  for (const std::string& name : enemyData->enemysWithinString) {
    Ref<SceneObject> enemy = Content::LoadTemplate("Enemy/" + name);
    if (!enemy) continue;
    for (const auto& part : enemy->GetAllBelow<WeaponPart>(Inactive::Include)) clear(part->Get<SpriteRenderer>());
    for (const auto& piece : enemy->GetAllBelow<WeaponDebrisParticle>(Inactive::Include))
      clear(piece->Get<SpriteRenderer>());
    for (const auto& tag : enemy->GetAllBelow<PreBuildTag>(Inactive::Include)) clear(tag->Get<SpriteRenderer>());
    for (const auto& link : enemy->GetAllBelow<Logic::Character::CharacterLinkerPart>(Inactive::Include)) {
      // Keep this before the clearing, which takes the link's sprite as the fill has left it.
      link->FillLinkerPart();
      clear(link->sprite);
    }
  }
}

// Compares names exactly, case included, and returns the first match or an empty reference. It
// asks for the whole atlas at each call, so keep the result if it is needed often.
Ref<Sprite> Helper::Sprites::LoadByName(const std::string& atlasPath, const std::string& spriteName) {
  for (const Ref<Sprite>& sprite : Content::LoadAll<Sprite>(atlasPath))
    if (sprite->Name() == spriteName) return sprite;
  return nullptr;
}

void Helper::SetAnimBoolState(const Component& beside, std::string_view parameterName, bool state) {
  Ref<Animator> animator = beside.Get<Animator>();
  // Without an animator, or without a boolean parameter of this name, the call does nothing.
  if (animator && animator->Has(parameterName, AnimationController::Kind::Truth)) animator->Set(parameterName, state);
}

bool Helper::IsAnimationPlaying(Animator& animator, std::string_view animName) { return animator.IsPlaying(animName); }
