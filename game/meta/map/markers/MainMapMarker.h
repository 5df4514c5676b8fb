#pragma once
#include "runtime/input/WorldTaps.h"
#include "runtime/object/Component.h"
#include "runtime/time/Routine.h"
#include "runtime/time/Tween.h"

class LevelData;
class MainMapLevelCardMarker;
class Sprite;
class SpriteRenderer;
class TextRenderer;
namespace View {
class TogglableImage;
}

// A day on the map: a shield with its number and stars, which starts the level when it is open. Its first child is the
// number and its second the shield.
class MainMapMarker : public Component, public ITappable {
 public:
  int levelIndex = 1;  // the number that it shows: from 1
  std::vector<Ref<SpriteRenderer>> stars;
  Ref<TextRenderer> title;
  Ref<SpriteRenderer> nameplate0;
  Ref<SceneObject> nameplateGlow, bossIndicator;
  Ref<MainMapLevelCardMarker> levelCardMarker;
  Ref<View::TogglableImage> nameplateBossToggle, chestToggle;
  // For derived markers:
  Ref<Sprite> unlockedState, lockedState, selectedState, unlockedState_Boss, lockedState_Boss, selectedState_Boss;
  Ref<SceneObject> starsHolder, lock;
  FIELDS(MainMapMarker, Component, levelIndex, stars, title, nameplate0, nameplateGlow, bossIndicator, levelCardMarker,
         nameplateBossToggle, chestToggle, unlockedState, lockedState, selectedState, unlockedState_Boss,
         lockedState_Boss, selectedState_Boss, starsHolder, lock)

  virtual std::string TransitionToScene() const { return "LevelScene"; }
  virtual void SetPlateCardMarker();
  virtual void SetBossIndicator();
  virtual void SetChestIndicator();
  virtual void CheckMarker();
  virtual void EnableMarker();
  virtual void SetContents();
  virtual void OnClickPlateLevel(int index);  // from 0
  void UpdateStarsColors(int starsValue);

  void OnCreated() override;
  void OnDestroyed() override;
  void OnTap() override;

 protected:
  int Index() const { return levelIndex - 1; }  // as progress counts
  void SetOutline();
  void SetMarkerSprite(bool isGrayscaleEnable, Ref<Sprite> enableSprite, Ref<Sprite> disableSprite);

  Ref<LevelData> referencedData;
  bool isTouchToActive = false, isUnlocked = false;

 private:
  static int GetLastNotPassedLevel();
  void FindGlowIfNone();
  bool HasBoss() const;
  bool IsNight() const;
  void ShowLocked();
  void Beckon();
  void Refuse();
  void StirOwl();
  void Light(bool on);
  Routine TwinkleMarkerLoop();
  Routine TwinkleMarker();

  Tween wobble, swell;
};
