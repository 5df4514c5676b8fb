#pragma once
#include "runtime/object/Component.h"

class Button;
class Text;

// What a stand-in shows in place of a real service's own screen. It lies over everything, through scene changes too.
class StandInCard : public Component {
 public:
  Ref<Text> subject;
  Ref<Text> countdown;
  Ref<Button> accept, refuse;
  int secondsToWait = 0;  // before it can be accepted
  FIELDS(StandInCard, Component, subject, countdown, accept, refuse, secondsToWait)

  std::function<void(bool accepted)> onClosed;

  // By its template below StandIns/. Empty when that is missing.
  static Ref<StandInCard> Show(const std::string& name);

  void OnCreated() override;

 private:
  Routine CountDown();
  void Accept() { Close(true); }
  void Refuse() { Close(false); }
  void AnswerBack();
  void Close(bool accepted);
};
