/*
 * Handles script commands that change the scene, let time pass, and check or await what is active.
 * Each handler takes its arguments from the Line in the order they are written, lets the game run
 * through Director and looks things up through Places or Scenes. A check that does not hold throws
 * Failure, so a plain return means success. The table at the end ties the phrases to the handlers
 * while the constant is initialised.
 */
#include "runtime/canvas/Touchables.h"
#include "runtime/object/Scene.h"
#include "tools/source/director/Commands.h"
#include "tools/source/director/Director.h"
#include "tools/source/director/Places.h"

namespace SceneCommands {

void GoToScene(Line& line) {
  std::string name = line.Take("the scene's name").text;
  Director::PlayFirstScenes();
  // Naming the scene that is already active leaves it as it is instead of loading it afresh.
  if (Scenes::Active().Name() != name) Director::LoadScene(name);
}

void Wait(Line& line) { Director::Wait(line.TakeNumber("the time")); }

void WaitUntil(Line& line) {
  Director::Start();
  // The next argument decides which of point and path is filled; the condition below reads only
  // that one.
  bool isPoint = line.NextIsShare();
  Vector2 point = isPoint ? Director::TakePlace(line) : Vector2();
  std::string path = isPoint ? "" : line.Take("the object").text;
  float most = line.TakeNumberOr(10);
  if (Director::PlayUntil(
          [&] { return isPoint ? !Touchables::At(point).empty() : static_cast<bool>(Places::Find(path)); }, most))
    return;
  if (isPoint) throw Failure("nothing there takes touches");
  // The result is dropped, so for a path that timed out the outcome rests on this lookup alone.
  Places::Get(path);
}

void ExpectNo(Line& line) {
  Director::Start();
  if (Ref<SceneObject> found = Places::Find(line.Take("the object").text))
    throw Failure("'" + Places::PathOf(*found) + "' is active");
}

void WaitUntilNo(Line& line) {
  std::string path = line.Take("the object").text;
  // The path is looked up again at each check, so no reference to the vanishing object is held
  // meanwhile.
  if (!Director::PlayUntil([&] { return !Places::Find(path); }, line.TakeNumberOr(10)))
    throw Failure("it is still active");
}

void Expect(Line& line) { Director::TakeObject(line); }

void ExpectText(Line& line) {
  std::string found = Places::TextOn(Director::TakeObject(line));
  // The whole text must match, including case and spaces.
  if (found != line.Take("the text").text) throw Failure("it is " + InQuotes(found));
}

void ExpectScene(Line& line) {
  Director::Start();
  std::string found = Scenes::Active().Name();
  if (found != line.Take("the scene's name").text) throw Failure("it is '" + found + "'");
}

const bool known = Commands::Add(
    "Scenes and time",
    {{"scene", "NAME", "plays the game's first scenes, if that has not happened yet, and goes to this one", &GoToScene},
     {"wait", "SECONDS", "lets time pass; it does so at time scale 0 as well", &Wait},
     {"until", "PLACE [SECONDS]",
      "waits until an object is active, or something at a point takes touches; at most 10 s unless given", &WaitUntil},
     {"until no", "OBJECT [SECONDS]", "waits until there is no such active object", &WaitUntilNo},
     {"expect", "OBJECT", "holds when it is active", &Expect},
     {"expect no", "OBJECT", "holds when there is no such active object", &ExpectNo},
     {"expect text", "OBJECT TEXT", "the lettering on the object or below it", &ExpectText},
     {"expect scene", "NAME", "the scene that plays", &ExpectScene}});

}  // namespace SceneCommands
