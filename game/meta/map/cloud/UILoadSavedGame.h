/*
 * Describes a window in which nothing can be chosen before OnRemoteDataLoaded has stored a
 * snapshot, and whose back action is emptied so that it can't dismiss the window. Once a choice is
 * under way, isChoiseMade blocks both buttons until a cancel clears it.
 */
#pragma once
#include <memory>

#include "game/ui/framework/windows/AAutoOpenWindow.h"

class Hashtable;
class Sprite;
class Text;
namespace Model {
struct SavegameData;
}

// The choice between the progress on the device and that in the cloud. It recommends the one that is further ahead, and
// can't be left without an answer.
class UILoadSavedGame : public AAutoOpenWindow {
 public:
  // These values index cells, so entry 0 has to be the device's cell and entry 1 the cloud's.
  enum CellType { LocalData, SavedData };
  struct CellContent {
    Ref<SceneObject> selfObject;
    Ref<Text> txtDay;
    Ref<Image> imgSelectButton;
    RECORD(selfObject, txtDay, imgSelectButton)
  };
  using Snapshot = std::shared_ptr<const Model::SavegameData>;

  std::vector<CellContent> cells;  // by CellType
  Ref<Sprite> sprRecommendButton, sprNotRecommendButton;
  Ref<SceneObject> androidText, iosText;
  FIELDS(UILoadSavedGame, AAutoOpenWindow, cells, sprRecommendButton, sprNotRecommendButton, androidText, iosText)

  void OnRemoteDataLoaded(Snapshot data, const std::string& passData);
  void OnButtonClickSetRemoteData();
  void OnButtonClickSetLocalData();
  OPERATIONS(AAutoOpenWindow, OnButtonClickSetRemoteData, OnButtonClickSetLocalData)
  void OnCancelWaitingLoadSavedProgress(const Hashtable&);

  void OnStart() override;
  void OnEnabled() override;
  void OnDisabled() override;

 protected:
  void InternalBack() override {}

 private:
  void FillCell(CellType type, int day, bool isRecommended);
  void Choose(bool isRecommended, void (UILoadSavedGame::*choice)());
  void TakeRemoteData();
  static Routine LoadRemoteData(Ref<UILoadSavedGame> window, Snapshot data, int level);
  void LeaveLocalData();
  void CloseWithError(const std::string& message);

  bool isDataLoadedSuccessful = false, isRemoteRecommend = false, isChoiseMade = false;
  int remoteLevel = 0;
  // Shared, so the routine that applies it keeps the data alive even if the window goes first.
  Snapshot remoteData;
  std::string passData;
  // Kept so that a cancel can stop the routine, which runs on AutosavegameManager and not on this
  // window.
  RoutineHandle applying;
};
