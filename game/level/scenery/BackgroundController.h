#pragma once
#include "game/data/records/level/GameSeason.h"
#include "runtime/object/SceneObject.h"

class Sprite;
class SpriteRenderer;

// Dresses the scenery in the level's season. Summer is what stands in the scene; the others come in bundles.
class BackgroundController : public Component {
 public:
  Ref<SpriteRenderer> backgroundRenderer, grassRendererLayer_1, grassRendererLayer_2, groundRenderer;
  FIELDS(BackgroundController, Component, backgroundRenderer, grassRendererLayer_1, grassRendererLayer_2,
         groundRenderer)

  void ChangeBackgroundSprite(GameSeason season);
  Ref<Sprite> GetCloudSprite(int index) const;

  void OnStart() override;

 private:
  Ref<Sprite> currentBackgroundSprite;
  std::vector<Ref<Sprite>> currentCloudSprites;
};
