#pragma once
#include <map>

#include "runtime/math/Vector.h"
#include "tools/source/director/Script.h"

class SceneObject;

// Plays the commands of a script on the real game, in simulated time of 60 frames a second.
class Director {
 public:
  explicit Director(std::vector<Line> script);
  ~Director();

  // Fails at the first thing that does not hold, as "12: the line: what was found".
  void Play();
  static std::string Help();

 private:
  struct Command {
    const char* name;
    const char* arguments;
    const char* explanation;
    void (Director::*play)(Line&);
  };
  static const std::vector<Command> commands;

  void PlayLine(Line& line);
  void Save(Line& line);
  void Seed(Line& line);
  void Size(Line& line);
  void GoToScene(Line& line);
  void Wait(Line& line);
  void WaitUntil(Line& line);
  void Tap(Line& line);
  void Drag(Line& line);
  void Press(Line& line);
  void Move(Line& line);
  void Release(Line& line);
  void GoBack(Line& line);
  void Pause(Line& line);
  void Focus(Line& line);
  void Call(Line& line);
  void Expect(Line& line);
  void Picture(Line& line);
  void Show(Line& line);

  void ExpectError(const std::string& text);
  void ExpectSaved(const std::string& key, const Word& value);

  // The game begins with the first command that needs it.
  void Start();
  void Frame(float seconds);
  void Frames(int count);
  template <class Test>
  bool PlayUntil(const Test& test, float seconds);
  void MoveTo(int finger, Vector2 from, Vector2 to, float seconds);
  Vector2 TakePlace(Line& line);
  SceneObject& TakeObject(Line& line);

  std::vector<Line> script;
  bool started = false;
  bool firstScenesPlayed = false;
  std::vector<std::string> errors;          // logged, and not looked at yet
  std::vector<std::string> expectedErrors;  // named anywhere in the script
  std::map<int, Vector2> fingers;
};
