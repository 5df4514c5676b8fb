#pragma once
#include "game/data/records/level/GameSeason.h"
#include "runtime/object/SceneObject.h"

class Animator;
class SpriteRenderer;
struct DarkModeTimeContainer;
namespace Lumbrel {
class LightSprite;
}

// The sky of a night level. Its animation is one whole day, and tells it the hour and the darkness; it plays the
// level's stretch of that day, moves the sun, and lets the night's effects come and go.
class DayNightController : public Component {
 public:
  static inline Ref<DayNightController> instance;

  float alphaColor = 0;                                 // 0 by day, 1 at night
  float time = 0;                                       // in hours
  Ref<SceneObject> sun, mask, sunGlow, darkBackground;  // the mask is the silhouette of the land
  Ref<Lumbrel::LightSprite> globalLight;                // its colour is that of all that no light reaches
  Ref<SpriteRenderer> sunSprite, moon;
  std::vector<Ref<SpriteRenderer>> sunExtraSprites;
  FIELDS(DayNightController, Component, alphaColor, time, sun, mask, sunGlow, darkBackground, globalLight, sunSprite,
         moon, sunExtraSprites)

  void PlaySunrise();  // once the night has been reached
  void PlaySoundNightEnd();
  OPERATIONS(Component, PlaySunrise, PlaySoundNightEnd)

  void SetSpotlight(float x, float y);
  void SetPassiveLight(float x, float y);
  void DestroySpotlight() { Destroy(spotlight); }
  void DestroyLamp() { Destroy(lamp); }
  Ref<SceneObject> TowerSpotlight() const { return spotlight; }
  GameSeason Season() const { return gameSeason; }

  void OnCreated() override;
  void OnEnabled() override;
  void OnStart() override;
  void OnFrame() override;
  void OnDisabled() override;

 private:
  static float GetAnimTime(float hours) { return hours / 24; }
  float SpeedToTake(float seconds) const;
  void SetBackground();
  void SetMoon();
  void SetParams();
  void PlaySunset();
  Routine Sunrise();
  void SetPlaying(bool on);

  float RoundedTime() const;
  bool HasReached(float hour) const;
  void CheckSunFollow();
  void SunFollow();
  bool CheckTime(const DarkModeTimeContainer& window) const;
  void CheckEffect(Ref<SceneObject>& effect, const char* name, bool isAllowed, const DarkModeTimeContainer& window,
                   Vector2 place = {});
  void CheckSunState();
  void CheckSunGlow();
  void SunSetColor();

  // While a reward is shown, the night is suspended.
  void OpenUI();
  void CloseUI() { StartRoutine(Resume()); }
  Routine Resume();

  Ref<Animator> anim;
  Ref<SpriteRenderer> maskSpriteRenderer, sunGlowSpriteRenderer;
  Ref<SceneObject> spotlight, lamp, lighting, lightingGlow, firefly;
  GameSeason gameSeason = GameSeason::Summer;
  Vector2 startPos, endPos;  // of the sun's arc
  float speedSunFollow = 0, lastTime = 0, oldAlphaColor = 0;
  bool isSunrise = false;  // the night has been reached
  bool isSoundCanPlay = false, isAnimPlayState = true;
};
