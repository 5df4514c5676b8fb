#include "game/core/text/LocalizationManager.h"
#include "game/core/util/helper/Helper.h"
#include "game/services/consent/Status_Scene.h"
#include "game/services/saves/PlayService_SavedGame.h"
#include "game/ui/framework/windows/AWindowBase.h"

// A question to which the shared handlers hold the answers: leave the game, switch notifications off, sign in, save.
class UIExitWindow : public AWindowBase {
  FIELDS(UIExitWindow, AWindowBase)

 public:
  void OnButtonClickPlayServicesSignIn();
  OPERATIONS(AWindowBase, OnButtonClickPlayServicesSignIn)
};

void UIExitWindow::OnButtonClickPlayServicesSignIn() {
  if (Status_Scene::Inst.GetAcces_GDPR_FirebaseCloud()) return PlayService_SavedGame::Instance().PlayService_SignIN();
  Helper::ShowInfoWindow(LocalizationManager::GetTextByKey("GP_LoadGame_Tittle"),
                         LocalizationManager::GetTextByKey("Authorization_DisabledByPrivacy"));
}
