#pragma once
#include <memory>

#include "game/services/bundles/PlayerBundleData.h"
#include "game/ui/framework/windows/AAutoOpenWindow.h"

class Animator;
class Text;
class UIButton;

namespace UICanvas::Window {
class UIBundleLoadingReceiver;

// Waits for the player's bundles before the progress from the cloud is taken.
class UIWaitingLoadBundle : public AAutoOpenWindow {
 public:
  using Targets = std::vector<std::shared_ptr<::Model::AssetBundles::Data::PlayerBundleData>>;

  Ref<Animator> animatorController;
  Ref<Text> loadingProgressTxt;
  Ref<UIBundleLoadingReceiver> receiver;
  Ref<UIButton> cancelBtn;
  FIELDS(UIWaitingLoadBundle, AAutoOpenWindow, animatorController, loadingProgressTxt, receiver, cancelBtn)

  void SetTargets(Targets targets);
  void OnAllBundlesDataFetched() { StartRoutine(ShowProgress()); }
  bool IsAllBundlesDownloaded() const;
  float GetLoadedDataProgress() const;  // 0 to 1
  void OnClickCancel();

  void OnCreated() override;

 protected:
  void InternalBack() override { OnClickCancel(); }  // or the choice behind it would wait on unseen

 private:
  Routine ShowProgress();

  Targets targetData;
};
}  // namespace UICanvas::Window
