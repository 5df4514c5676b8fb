#pragma once
#include "runtime/object/SceneObject.h"

enum class GameSeason : int;
class Battlefield;
class Sprite;
class SpriteRenderer;

// Dresses the scenery in the level's season. Summer is what stands in the scene; the others are battlefields, over
// which a bundle may lay drawings of its own.
class BackgroundController : public Component {
 public:
  Ref<SpriteRenderer> backgroundRenderer, grassRendererLayer_1, grassRendererLayer_2, groundRenderer;
  Ref<SpriteRenderer> skyRenderer, sunRenderer, sailsRenderer;
  FIELDS(BackgroundController, Component, backgroundRenderer, grassRendererLayer_1, grassRendererLayer_2,
         groundRenderer, skyRenderer, sunRenderer, sailsRenderer)

  void ChangeBackgroundSprite(GameSeason season);
  Ref<Sprite> GetCloudSprite(int index) const;

  void OnStart() override;

 private:
  void Show(Ref<Battlefield> land);
  void ShowBundleOf(GameSeason season);

  Ref<Sprite> currentBackgroundSprite;
  std::vector<Ref<Sprite>> currentCloudSprites;
};
