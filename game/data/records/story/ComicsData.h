#pragma once
#include "game/core/caching/CachedResourcesPathTexture.h"
#include "game/core/scenes/SceneIndex.h"

class ComicsData;
class Sound;

ENUM(ComicsStoryType, PreIntro = 0, DesertIntroduction = 1, AutumnEnd = 2)

// One frame of a comic. Its times are real seconds.
struct Cadre {
  float durationShowing = 4;
  float durationFadeEffect = 1;
  std::string cadreName;  // of its sprite in the comic's drawing
  std::string sound;      // paths of clips
  float soundVolume = 1;
  std::string music;
  float musicVolume = 1;
  RECORD(durationShowing, durationFadeEffect, cadreName, sound, soundVolume, music, musicVolume)

  void Initialize(Ref<ComicsData> owner) { data = owner; }
  Ref<Sprite> CadreSprite() const;
  Ref<Sound> SoundClip() const;
  Ref<Sound> MusicClip() const;

 private:
  Ref<ComicsData> data;
};

struct Page {
  float durationFadeEffect = 1;
  std::vector<Cadre> cadres;
  RECORD(durationFadeEffect, cadres)

  void Initialize(Ref<ComicsData> data) {
    for (Cadre& cadre : cadres) cadre.Initialize(data);
  }
};

// A piece of the story, told in pages of frames.
class ComicsData : public Asset {
 public:
  ComicsStoryType comicsType = ComicsStoryType::PreIntro;
  float delayShowingFirstCadre = 1;
  float delayShowingButtonSkip = 3;
  int levelToShowComics = 0;
  int levelToMarkComics = 0;  // who has come so far counts as having seen it
  bool isNeedGoingToNewScene = true;
  SceneIndex GoToScene = SceneIndex::GDPR;
  int levelIndex = 0;
  CachedResourcesPathTexture atlas;
  std::vector<Page> pages;
  FIELDS(ComicsData, Asset, comicsType, delayShowingFirstCadre, delayShowingButtonSkip, levelToShowComics,
         levelToMarkComics, isNeedGoingToNewScene, GoToScene, levelIndex, atlas, pages)

  // Before its frames are asked for their sprites.
  void Initialize();
};
