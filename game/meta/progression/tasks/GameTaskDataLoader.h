/*
 * Holds the display data of the task kinds and looks it up by kind. Each getter goes through
 * FindItem, a linear search over gameTasks, and turns a miss into an empty answer.
 * GameTaskFactory::CanAssign asks CheckItemVisibility before it considers a task at all.
 */
#pragma once
#include "game/core/caching/CachedResourcesPathTexture.h"
#include "game/core/text/TextKey.h"
#include "game/core/util/Singleton.h"
#include "game/data/records/GameTaskType.h"

namespace Logic::Global::GameTasks {

// Separate bits, so one value can name several lists: daily and weekly together are 3.
FLAGS(GameTaskVisibility, DailyTasks = 1, WeeklyTasks = 2, EndlessStairs = 4)

// How a kind of task is shown, and in which lists.
class GameTaskData : public Asset {
 public:
  GameTaskType gameTaskType = GameTaskType::None;
  // Starts with no bit set, so a kind whose data leaves this out appears in none of the lists.
  GameTaskVisibility gameTaskVisibility{};
  std::string itemSpriteName;
  TextKey nameKey, descriptionKey;
  FIELDS(GameTaskData, Asset, gameTaskType, gameTaskVisibility, itemSpriteName, nameKey, descriptionKey)
};

// Answers for all kinds of tasks; of a kind without data, with nothing.
class GameTaskDataLoader : public Singleton<GameTaskDataLoader> {
 public:
  CachedResourcesPathTexture iconsAtlas;
  std::vector<Ref<GameTaskData>> gameTasks;
  FIELDS(GameTaskDataLoader, Singleton, iconsAtlas, gameTasks)

  Ref<GameTaskData> FindItem(GameTaskType type) const {
    // The first match wins, so a second entry for the same kind is never reached.
    for (const Ref<GameTaskData>& data : gameTasks)
      if (data->gameTaskType == type) return data;
    return nullptr;
  }

  Ref<Sprite> GetItemSprite(GameTaskType type) const {
    Ref<GameTaskData> data = FindItem(type);
    return data ? iconsAtlas.LoadSpriteFromResources(data->itemSpriteName) : nullptr;
  }
  TextKey GetNameKey(GameTaskType type) const { return FindItem(type) ? FindItem(type)->nameKey : TextKey(); }
  TextKey GetDescriptionKey(GameTaskType type) const {
    return FindItem(type) ? FindItem(type)->descriptionKey : TextKey();
  }

  // Whether it may appear in all these lists.
  bool CheckItemVisibility(GameTaskType type, GameTaskVisibility visibility) const {
    Ref<GameTaskData> data = FindItem(type);
    // Data of 5 (daily and stairs) passes a request for 1, but fails one for 3, as 5 & 3 is 1.
    return data && (data->gameTaskVisibility & visibility) == visibility;
  }

 protected:
  void Initialize() override { CachedResourcesPathExtensions::SubscribeToAutoDispose(iconsAtlas); }
};

}  // namespace Logic::Global::GameTasks
