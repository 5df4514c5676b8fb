#include "game/meta/map/windows/UIExitWindow.h"

#include "game/core/text/LocalizationManager.h"
#include "game/core/util/Helper.h"
#include "game/services/consent/Status_Scene.h"
#include "game/services/saves/PlayService_SavedGame.h"

void UIExitWindow::OnButtonClickPlayServicesSignIn() {
  if (Status_Scene::Inst.GetAcces_GDPR_FirebaseCloud()) return PlayService_SavedGame::Instance().PlayService_SignIN();
  Helper::ShowInfoWindow(LocalizationManager::GetTextByKey("GP_LoadGame_Tittle"),
                         LocalizationManager::GetTextByKey("Authorization_DisabledByPrivacy"));
}
