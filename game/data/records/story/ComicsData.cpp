/*
 * Loads the pictures and sounds of a comic's frames on request. ComicsData::Initialize must run
 * first, as it hands each frame the owner whose atlas CadreSprite reads.
 */
#include "game/data/records/story/ComicsData.h"

#include "runtime/audio/Sound.h"

Ref<Sprite> Cadre::CadreSprite() const { return data->atlas.LoadSpriteFromResources(cadreName); }
// An empty path means a silent frame and gives null.
Ref<Sound> Cadre::SoundClip() const { return sound.empty() ? nullptr : ResourcesPath<Sound>::LoadFromResources(sound); }
Ref<Sound> Cadre::MusicClip() const { return music.empty() ? nullptr : ResourcesPath<Sound>::LoadFromResources(music); }

void ComicsData::Initialize() {
  CachedResourcesPathExtensions::SubscribeToAutoDispose(atlas);
  for (Page& page : pages) page.Initialize(this);
}
