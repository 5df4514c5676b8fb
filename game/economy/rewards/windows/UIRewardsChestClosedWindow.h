/*
 * Declares the locked chest window, whose Initialize may be called before or after it opens. The
 * source file declares the class itself, so a change to a member here must be made there too.
 */
#pragma once
#include "game/core/caching/ResourcesPath.h"
#include "game/ui/framework/windows/AAutoOpenWindow.h"

class Button;
class Text;

// Shows a chest that can't be opened yet, and how far the player is from it.
class UIRewardsChestClosedWindow : public AAutoOpenWindow {
 public:
  struct ChestHandlers {
    ResourcesPath<SceneObject> lootBoxSimple, lootBoxPremium;
    RECORD(lootBoxSimple, lootBoxPremium)
  };

  Ref<Button> closeButton;
  Ref<Transform> chestHolder;
  Ref<Text> priceLabel;
  ChestHandlers chestTemplates;
  FIELDS(UIRewardsChestClosedWindow, AAutoOpenWindow, closeButton, chestHolder, priceLabel, chestTemplates)

  void Initialize(const ResourcesPath<SceneObject>& chest, float money, float chestPrice);

  void OnCreated() override;
  void OnStart() override;

 protected:
  void InternalBack() override { CloseIfAllowed(); }

 private:
  void OnWindowIsOpen(IWindow&) { SpawnChest(); }
  void SpawnChest();
  void CloseIfAllowed();

  ResourcesPath<SceneObject> chestTemplate;
  float currentMoney = 0, price = 0;
  // Turns true when the reveal animation ends; until then CloseIfAllowed does nothing.
  bool canClose = false;
};
