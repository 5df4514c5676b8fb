#pragma once
#include "runtime/object/Component.h"

class Text;

// One game in the carousel. A tap opens its page in the store, and removes it for good.
class OpenUrl : public Component {
 public:
  std::string packageName, nameGame, idIosPackage;
  FIELDS(OpenUrl, Component, packageName, nameGame, idIosPackage)

  void Set_Url(const std::string& package, const std::string& name, const std::string& iosId);
  void OpenUrlMarket();
  OPERATIONS(Component, OpenUrlMarket)

  void OnFrame() override;
};

// The name of the game that is in view.
class NamesGame : public Component {
 public:
  static inline Ref<NamesGame> Instance;

  Ref<Text> textGame;
  FIELDS(NamesGame, Component, textGame)

  void GetName(const std::string& text);
  void OnStart() override { Instance = this; }
};
