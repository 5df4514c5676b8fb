/*
 * Checks two services of InfoGameplayController: finding the sprite of an enemy's part in its two
 * dictionaries, and foretelling where the projectile will be. The tests each build a new
 * controller in an empty scene and clear that scene at the end.
 */
#include <gtest/gtest.h>

#include "game/core/scenes/InfoGameplayController.h"
#include "runtime/Log.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/Sprite.h"
#include "runtime/object/Scene.h"
#include "runtime/physics/Body.h"
#include "tests/ExpectError.h"

namespace {
InfoGameplayController& NewRegistry() {
  Scenes::MakeEmpty("Test");
  return SceneObject::Create("registry").Add<InfoGameplayController>();
}

TEST(Registry, GivesThePartsOfItsEnemiesAndNoneOfAnUnknownOne) {
  ExpectError("no such key");
  InfoGameplayController& info = NewRegistry();
  Ref<Sprite> stone = Content::Load<Sprite>("Projectiles/Stone");
  SpriteSheet cannon("Units/Cannon");
  info.SetAtlasDictionaries({{"Cannon2", SpriteContainer(cannon)}}, {{"Cannon2", SpriteContainer(std::vector{stone})}});
  int errors = Log::errorCount;
  // Name and number are joined to the key, so "Cannon" and 2 look up "Cannon2", and the last
  // number picks the sprite.
  EXPECT_EQ(info.GetFullAtlasSprite("Cannon", 2, 1), cannon.Sprites().at(1));
  EXPECT_EQ(info.GetDestAtlasSprite("Cannon", 2, 0), stone);
  EXPECT_FALSE(info.GetDestAtlasSprite("Cannon", 2, 1));
  EXPECT_FALSE(info.GetFullAtlasSprite("Cannon", 1, 0));
  EXPECT_FALSE(info.GetDestAtlasSprite("Ram", 2, 0));
  // Only the two unknown keys, "Cannon1" and "Ram2", are logged. An index past the last sprite
  // quietly gives none.
  EXPECT_EQ(Log::errorCount, errors + 2);
  Scenes::MakeEmpty("Test");
}

TEST(Registry, ForeseesTheLastShotByItsScaleOfGravity) {
  InfoGameplayController& info = NewRegistry();
  info.projectile = SceneObject::Create("stone");
  Body& body = info.projectile->Add<Body>();
  body.SetGravityScale(2);
  body.SetVelocity({10, 5});
  EXPECT_EQ(info.CalculatePosition(0.5f), Vector3(5, 2.75f, 0));
  Scenes::MakeEmpty("Test");
}
}  // namespace
