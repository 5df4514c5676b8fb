#pragma once
#include "runtime/object/SceneObject.h"

enum class GameSeason : int;
class Battlefield;
class DecorationModule;
class DecorationThemeData;
class Hashtable;
class Sprite;
class SpriteRenderer;
namespace Decoration {
class BackgroundDecoration;
}

// What lies behind the menu: the theme that the player has chosen, or the season that the campaign has reached.
class MainMenuBackground : public Component {
 public:
  Ref<SpriteRenderer> backgroundRenderer, grassLayer_1Rendrerer, grassLayer_2Rendrerer, groundRenderer;
  Ref<SpriteRenderer> sunRenderer, sailsRenderer;
  std::vector<Ref<SpriteRenderer>> skyRenderers, campRenderers;
  Ref<SceneObject> homeland;  // the player's own camp, in whose place a bought theme's island stands
  FIELDS(MainMenuBackground, Component, backgroundRenderer, grassLayer_1Rendrerer, grassLayer_2Rendrerer,
         groundRenderer, sunRenderer, sailsRenderer, skyRenderers, campRenderers, homeland)

  std::vector<Ref<Sprite>> currentCloudSprites;
  Ref<Sprite> GetCloudSprite(int index) const;

  void UpdateBackground();
  void LoadCustomBackground();
  void TryLoadDefaultBackground();
  void LoadDefaultBackground(GameSeason season);

  void OnEnabled() override;
  void OnStart() override { UpdateBackground(); }
  void OnDisabled() override;

 private:
  void OnDecorationChanged(const Hashtable&) { UpdateBackground(); }
  bool CreateTheme(const DecorationThemeData& theme);
  void Show(Ref<Battlefield> land);
  void ShowTheme(bool shown);

  Ref<Decoration::BackgroundDecoration> customDecoration;
  Ref<DecorationModule> decorationModule;
};
