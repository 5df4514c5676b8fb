#pragma once
#include "game/data/records/level/GameSeason.h"
#include "runtime/object/Component.h"

class ParticleSystem;

// What a unit stirs up from the ground in one season.
struct ParticlesBySeason {
  GameSeason season = GameSeason::Summer;
  std::vector<Ref<ParticleSystem>> particles;
  RECORD(season, particles)
};
