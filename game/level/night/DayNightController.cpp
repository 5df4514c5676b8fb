/*
 * Runs the sky of a night level. OnCreated and OnStart pick the season's pictures, work out the
 * animation's speed and start it at the level's first hour. While the animation is enabled,
 * OnFrame moves the sun, makes or removes effects and stops the day at its last hour, reading the
 * shared field time. PlaySunrise waits for that stop and then runs the animation backwards; OpenUI
 * suspends the night and Resume brings it back. DarkModeManager must hold the level's settings
 * before this object is created.
 */
#include "game/level/night/DayNightController.h"
#include "game/level/LevelView.h"

#include "game/core/Tags.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InitController.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/helper/Helper.h"
#include "game/data/records/level/LevelData.h"
#include "game/data/records/scenery/Battlefield.h"
#include "game/level/LevelView.h"
#include "game/level/night/DarkModeColorSetter.h"
#include "game/level/night/DarkModeManager.h"
#include "game/level/night/LightSprite.h"
#include "game/level/night/TowerLights.h"
#include "game/meta/progression/event/GameEventModel.h"
#include "game/meta/progression/event/GameEventsManager.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/Workshop.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/time/Gradient.h"

static const DarkModeContainer& NightSettings() { return DarkModeManager::instance->GetDarkModeContainer(); }
static bool NeedsLights() { return DarkModeManager::IsDark() && DarkModeManager::instance->IsNight(); }

void DayNightController::OnCreated() {
  if (!instance) instance = this;
  anim = Get<Animator>();
  SetPlaying(true);
  maskSpriteRenderer = mask->Get<SpriteRenderer>();
  sunGlowSpriteRenderer = sunGlow->Get<SpriteRenderer>();
  gameSeason = IsActiveScene(SceneIndex::ChristmasLevelScene)
                   ? Logic::Global::GameEvents::GameEventsManager::MainModel()->eventSeason
                   : InitController::instance->LoadLevelData()->daySeason;
  speedSunFollow = SpeedToTake(NightSettings().speedSunFollow);
}

// The animation's speed at which the level's stretch of the day ends half a second before so many have passed.
float DayNightController::SpeedToTake(float seconds) const {
  DarkModeTimeContainer hours = NightSettings().sunTime;
  // For 40 seconds the divisor is 39.5. From 0.6 seconds down it stays at 0.1, so it cannot reach
  // zero.
  return anim->Clip()->length * GetAnimTime(hours.endTime - hours.startTime) / std::max(seconds - 0.5f, 0.1f);
}

void DayNightController::OnEnabled() {
  EventManager::openUI.Add(this, &Self::OpenUI);
  EventManager::closeUI.Add(this, &Self::CloseUI);
}

void DayNightController::OnDisabled() {
  EventManager::openUI.Remove(this, &Self::OpenUI);
  EventManager::closeUI.Remove(this, &Self::CloseUI);
}

void DayNightController::OnStart() {
  SetBackground();
  if (NightSettings().isLightingGlowEnable) {
    Workshop::Ahead ahead;  // long before the lightning asks for it
    // Has to follow SetBackground, which may swap the mask's sprite, or the wrong outline would be
    // prepared.
    maskSpriteRenderer->sprite->Outline();
  }
  SetMoon();
  SetParams();
  PlaySunset();
}

void DayNightController::SetBackground() {
  for (const Ref<SpriteRenderer>& renderer : FindInActiveScene<SpriteRenderer>()) {
    if (renderer->object.HasTag(Tags::Dark)) renderer->object.Add<DarkModeColorSetter>();
    if (!renderer->object.HasTag(Tags::Background)) continue;
    darkBackground->transform.SetPosition(renderer->transform.Position());
    bool isDesert = gameSeason == GameSeason::Desert;
    mask->transform.SetLocalPosition({0, isDesert ? 2.28f : -0.47f});
    // Other seasons keep their sprites and the place of the glow; only the mask has been moved for
    // them.
    if (!isDesert) continue;
    DarkModeManager& night = *DarkModeManager::instance;
    night.LoadDayNightSprite("desertDayNight");
    darkBackground->Get<SpriteRenderer>()->sprite = night.GetDayNightSprite("background");
    maskSpriteRenderer->sprite = night.GetDayNightSprite("mask");
    sunGlow->transform.SetLocalPosition({0, 4.4f});
  }
}

void DayNightController::SetMoon() {
  Ref<Battlefield> land = IsActiveScene(SceneIndex::ChristmasLevelScene)
                              ? Battlefield::Of(gameSeason)
                              : Battlefield::Of(*InitController::instance->LoadLevelData());
  if (!land || !moon) return;
  // A land without a moon picture keeps the current sprite, but still moves it.
  if (land->moon) moon->sprite = land->moon;
  moon->transform.SetLocalPosition(land->moonPlace);
}

void DayNightController::SetParams() {
  globalLight->transform.SetLocalScale(Helper::GetCameraSize(*globalLight->Sprite));
  startPos = LevelView::ToWorld({0.9f, 0});
  endPos = LevelView::ToWorld({-0.1f, 0});
  sun->transform.SetPosition(startPos);
}

void DayNightController::PlaySunset() {
  // Both are set, so that the first HasReached does not measure from a stale hour.
  lastTime = time = NightSettings().sunTime.startTime;
  SetPlaying(true);
  anim->Set("Speed", std::fabs(speedSunFollow));
  anim->Play("", 0, GetAnimTime(time));
  // A day that begins after 10 gets no such permission until Sunrise gives it.
  if (time <= 10) isSoundCanPlay = true;
}

void DayNightController::PlaySunrise() {
  if (NightSettings().isAllowSunrise) StartRoutine(Sunrise());
}

Routine DayNightController::Sunrise() {
  // CheckSunFollow sets this when the day reaches its end, so PlaySunrise may be called well
  // before.
  co_await Until([this] { return isSunrise; });
  SetPlaying(true);
  anim->Set("Speed", -SpeedToTake(NightSettings().speedSunFollowAfterSunrise));
  isSoundCanPlay = true;
}

void DayNightController::PlaySoundNightEnd() {
  // The permission is used up as it is read, so repeated calls play the sound once.
  if (std::exchange(isSoundCanPlay, false)) SoundsManager::PlaySound("NightEnd");
}

void DayNightController::SetPlaying(bool on) {
  anim->SetEnabled(on);
  // Remembers the wanted state, apart from the pauses that OpenUI makes directly on anim.
  isAnimPlayState = on;
}

void DayNightController::OnFrame() {
  if (!anim->Enabled()) return;
  const DarkModeContainer& night = NightSettings();
  CheckSunFollow();
  CheckEffect(lighting, "SkyLightning", night.isLightingEnable, night.lightingTime);
  CheckEffect(lightingGlow, "LightingGlow", night.isLightingGlowEnable, night.lightingGlowTime);
  CheckEffect(firefly, "FireflyController", night.isFireflyEnable, night.fireflyTime,
              LevelView::ToWorld({0.85f, 0.3f}));
  CheckSunState();
  CheckSunGlow();
  SunSetColor();
  // Comes last, because HasReached compares with the previous frame; set earlier, it would hide
  // every crossing.
  lastTime = time;
}

// 5.96 becomes 6, so an exact comparison with an hour given in tenths can succeed.
float DayNightController::RoundedTime() const { return std::nearbyint(time * 10) / 10; }

// A fast day or a long frame may step over the hour.
bool DayNightController::HasReached(float hour) const {
  // The signed distance from the hour, from -12 up to 12, makes midnight no break: for hour 0,
  // 23.9 gives -0.1 and 0.1 gives 0.1.
  auto since = [hour](float now) { return Repeat(now - hour + 12, 24) - 12; };
  float before = since(lastTime), now = since(time);
  // For hour 6, a step from 5.8 to 6.3 changes the sign and counts. One from 17.9 to 18.1 also
  // does, from 11.9 to -11.9, but on the far side of the clock, and the difference of 23.8 rules
  // it out.
  return RoundedTime() == hour || (before * now < 0 && std::fabs(now - before) < 12);
}

void DayNightController::CheckSunFollow() {
  const DarkModeContainer& night = NightSettings();
  // The end hour is awaited first, and the start hour on the way back. With isSunFollowCycle the
  // day is not stopped here.
  if (!night.isSunFollowCycle && HasReached(isSunrise ? night.sunTime.startTime : night.sunTime.endTime)) {
    SetPlaying(false);
    isSunrise = true;
  }
  SunFollow();
}

// Once round the circle through both ends in 20 hours, over the top from 10 to 20 whichever end lies on the left.
void DayNightController::SunFollow() {
  Vector2 centre = (startPos + endPos) / 2, toStart = startPos - centre;
  // Ten hours make half a turn. With a radius multiplier of 1 the sun is at startPos at 0, at
  // endPos at 10, at the top at 15 and at startPos again at 20.
  float degrees = time / 10 * 180 * -Sign(toStart.x);
  sun->transform.SetPosition(centre + toStart.Rotated(degrees) * NightSettings().multiplierSunRadius);
}

// A window reaches over midnight: one that begins before it ends never closes.
bool DayNightController::CheckTime(const DarkModeTimeContainer& window) const {
  // With 20 to 6, both 23 and 3 are inside and 12 is outside.
  return time >= window.startTime || time <= window.endTime;
}

void DayNightController::CheckEffect(Ref<SceneObject>& effect, const char* name, bool isAllowed,
                                     const DarkModeTimeContainer& window, Vector2 place) {
  // The window's end removes an effect whether or not it is allowed. Inside the window, the test
  // for an existing one prevents a new copy each frame.
  if (!CheckTime(window))
    Destroy(effect);
  else if (isAllowed && !effect)
    effect = Copy(DarkModeManager::instance->LightTemplate(name), place, {});
}

void DayNightController::CheckSunState() {
  DarkModeTimeContainer shown = NightSettings().sunTimeState;
  // This window may not pass midnight, unlike those of CheckTime: with 20 to 6 the sun would never
  // show.
  sun->SetActive(shown.startTime <= RoundedTime() && RoundedTime() <= shown.endTime);
}

void DayNightController::CheckSunGlow() {
  sunGlowSpriteRenderer->color = DarkModeManager::instance->GetGradient(gameSeason).At(GetAnimTime(time));
}

void DayNightController::SunSetColor() {
  sunSprite->color = sun->Get<Lumbrel::LightSprite>()->Color;
  for (const Ref<SpriteRenderer>& extra : sunExtraSprites) extra->color = sunSprite->color;
}

void DayNightController::OpenUI() {
  // Zero turns the sprites of DarkModeColorSetter white, so it is set before the event that makes
  // them tint.
  oldAlphaColor = std::exchange(alphaColor, 0);
  // SetPlaying is avoided here, so that isAnimPlayState keeps what Resume restores.
  anim->SetEnabled(false);
  EventManager::darkModeStateChange();
  globalLight->Color = {0.2f, 0.2f, 0.2f, 1};
  for (Ref<SceneObject> effect : {lighting, lightingGlow, firefly}) Destroy(effect);
}

Routine DayNightController::Resume() {
  co_await Seconds(0.01f);
  alphaColor = oldAlphaColor;
  EventManager::darkModeStateChange();
  // Even a day that has ended runs for this moment, which lets OnFrame update sun and effects
  // before the remembered state returns.
  anim->SetEnabled(true);
  co_await Seconds(0.01f);
  anim->SetEnabled(isAnimPlayState);
}

void DayNightController::SetSpotlight(float x, float y) {
  // By day or at mere dusk nothing is placed, and spotlight stays as it was.
  if (NeedsLights()) spotlight = TowerLights::PlaceSpotlight({x, y});
}

void DayNightController::SetPassiveLight(float x, float y) {
  if (NeedsLights()) lamp = TowerLights::PlacePassiveLight({x, y});
}
