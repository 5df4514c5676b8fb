#pragma once
#include "game/core/util/Singleton.h"
#include "game/data/records/story/ComicsData.h"

struct OneComicsSave {
  int Key = 0;   // a ComicsStoryType
  int Show = 0;  // 1: watched
  RECORD(Key, Show)
};

// Which comics were watched, as a saved game carries it.
struct ComicsSaveContainer {
  std::vector<OneComicsSave> States;
  RECORD(States)
};

// Decides when a comic of the story is shown: each once, and none to a player who is past its place.
class ComicsManager : public Singleton<ComicsManager> {
 public:
  std::vector<Ref<ComicsData>> allComics;
  FIELDS(ComicsManager, Singleton, allComics)

  bool IsPlaying() const { return isPlaying; }
  bool TryShowComicsInLevel(int levelIndex);
  void ShowComics(ComicsStoryType type, bool forceShow);  // the game stands still until its window lets it go on
  void LoadData(ComicsStoryType type);
  void HideComics(ComicsStoryType type);

  bool IsComicsAlreadyPlayed(ComicsStoryType type) const;
  void SetComicsState(ComicsStoryType type, int state);
  void ComicsWatched(ComicsStoryType type) { SetComicsState(type, 1); }
  void ClearComicsState(ComicsStoryType type) { SetComicsState(type, 0); }
  void CheckCurrentSave();
  ComicsSaveContainer GetSaveContainer() const;
  void OverrideData(const std::optional<ComicsSaveContainer>& container);

  void OnStart() override;

 protected:
  void Initialize() override;

 private:
  void GoOnWithoutComics();

  bool isPlaying = false;
};
