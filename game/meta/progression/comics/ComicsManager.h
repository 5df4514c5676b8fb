#pragma once
#include "game/core/util/Singleton.h"
#include "game/data/records/story/ComicsData.h"
#include "runtime/storage/Saved.h"

// Least form: says whether a comic is on screen.
// Decides when a comic of the story is shown.
class ComicsManager : public Singleton<ComicsManager> {
  FIELDS(ComicsManager, Singleton)

 public:
  bool TryShowComicsInLevel(int /*levelIndex*/) { return false; }
  bool IsComicsAlreadyPlayed(ComicsStoryType type) const { return Saved::GetInt(ToText(type)) == 1; }
  bool IsPlaying() const { return isPlaying; }
  void ShowComics(ComicsStoryType, bool) {}  // there are none yet

 private:
  bool isPlaying = false;
};
