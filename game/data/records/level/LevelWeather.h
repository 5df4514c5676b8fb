/*
 * Holds the weather and light of a level as plain records: wind, fog, thunderstorms, earthquakes
 * and night. Each record lists its members in RECORD and has defaults for whatever the content
 * leaves out. Fog, thunder, quakes and night each have a main switch that starts off, so a level
 * gets them only by asking. Wind has no switch; a level lists its wind settings in LevelData.
 */
#pragma once
#include "game/data/records/level/GameSeason.h"
#include "runtime/time/Curve.h"

// The value is the angle in degrees.
ENUM(WindDirection, Right = 0, RightUp = 45, LeftUp = 135, Left = 180, LeftDown = 225, RightDown = 315)

struct LevelWindSettings {
  int waveNumber = 0;
  WindDirection direction = WindDirection::Right;
  int force = 0;
  RECORD(waveNumber, direction, force)
};

struct LevelFogSettings {
  bool enableFog = false;
  float fogDensity = 1;
  float fogHeight = 5.4f;
  float fogDensityStep = 0.05f;
  RECORD(enableFog, fogDensity, fogHeight, fogDensityStep)
};

// A thunderstorm breaks out after a number of kills drawn from the range, its end left out.
struct OneThunderSettings {
  // A range from 5 to 8 can draw 5, 6 or 7.
  int enemyKillsRangeStart = 0, enemyKillsRangeEnd = 0;
  float ballMovementDurationStart = 6, ballMovementDurationEnd = 10;
  float ballSpawnTimeMin = 2, ballSpawnTimeMax = 5;
  int ballLightningCount = 3;
  bool limitBallSpawn = false;
  int onscreenLimit = 0;
  RECORD(enemyKillsRangeStart, enemyKillsRangeEnd, ballMovementDurationStart, ballMovementDurationEnd, ballSpawnTimeMin,
         ballSpawnTimeMax, ballLightningCount, limitBallSpawn, onscreenLimit)
};

struct LevelThunderSettings {
  bool enableThunder = false;
  // Starts empty, so enableThunder alone describes no storm.
  std::vector<OneThunderSettings> thunders;
  RECORD(enableThunder, thunders)
};

// Nothing here puts the two in order, so the content must keep min at or below max.
struct MinMaxValues {
  int min = 0, max = 0;
  RECORD(min, max)
};

// The earth shakes after a number of kills drawn from each range, its end left out.
struct EarthquakeSettings {
  bool enableEarthquake = false;
  // Starts empty, so enableEarthquake needs at least one range beside it.
  std::vector<MinMaxValues> earthquakeRanges;
  // The third component is 0, so by default there is no strength along z.
  Vector3 maximumStrength{0.125f, 0.075f, 0};
  float maximumDamage = 100;
  // The default runs from the point 0, 0 to the point 1, 1.
  Curve forceGraph{{{0, 0, 0, 0}, {1, 1, 0, 0}}};  // how the force swells
  float graphStep = 0.1f;
  float graphStepTime = 0.25f;
  int maxForceImpulseCount = 4;
  RECORD(enableEarthquake, earthquakeRanges, maximumStrength, maximumDamage, forceGraph, graphStep, graphStepTime,
         maxForceImpulseCount)
};

// Hours of the day.
struct DarkModeTimeContainer {
  float startTime = 11.3f, endTime = 18.5f;
  RECORD(startTime, endTime)
};

// The night of a level.
struct DarkModeContainer {
  bool isDarkModeEnable = false;
  // Starts on, unlike the clouds, fireflies and lighting below, though the night itself is off.
  bool isDarkModeMarkerEnable = true;
  bool isDarkModeCloudsEnable = false;
  bool isFireflyEnable = false;
  bool isLightingEnable = false;
  bool isLightingGlowEnable = false;
  GameSeason sunGlowColorForSeason = GameSeason::Summer;
  // All five start with the same span, 11.3 to 18.5, until the content sets them apart.
  DarkModeTimeContainer sunTime, sunTimeState, fireflyTime, lightingTime, lightingGlowTime;
  float multiplierSunRadius = 1;
  float speedSunFollow = 10;
  float speedSunFollowAfterSunrise = 10;
  bool isSunFollowCycle = true;
  bool isAllowSunrise = false;
  // RECORD uses this spelling too, so both must change together.
  int waveNamberForSunrise = 0;
  RECORD(isDarkModeEnable, isDarkModeMarkerEnable, isDarkModeCloudsEnable, isFireflyEnable, isLightingEnable,
         isLightingGlowEnable, sunGlowColorForSeason, sunTime, sunTimeState, fireflyTime, lightingTime,
         lightingGlowTime, multiplierSunRadius, speedSunFollow, speedSunFollowAfterSunrise, isSunFollowCycle,
         isAllowSunrise, waveNamberForSunrise)
};
