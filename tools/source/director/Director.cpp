#include "tools/source/director/Director.h"

#include "runtime/Log.h"
#include "runtime/canvas/Touchables.h"
#include "runtime/content/FirstScenes.h"
#include "runtime/graphics/Window.h"
#include "runtime/input/Input.h"
#include "runtime/input/Screen.h"
#include "runtime/math/Random.h"
#include "runtime/object/Lifecycle.h"
#include "runtime/object/Scene.h"
#include "runtime/storage/Saved.h"
#include "runtime/time/Loop.h"
#include "tools/source/director/Places.h"

namespace {
constexpr float frame = 1 / 60.0f;
constexpr float longestLoad = 60;

bool Contains(const std::string& text, const std::string& part) { return text.find(part) != std::string::npos; }

std::string Quote(const std::string& text) { return "\"" + text + "\""; }

std::string SavedAsText(const std::string& key) {
  if (!Saved::Has(key)) return "nothing";
  std::string text = Saved::GetText(key);
  if (!text.empty() || Saved::GetText(key, "other").empty()) return Quote(text);
  if (Saved::GetInt(key, 0) == Saved::GetInt(key, 1)) return std::to_string(Saved::GetInt(key));
  return std::to_string(Saved::GetFloat(key));
}
}  // namespace

const std::vector<Director::Command> Director::commands = {
    {"saved", "KEY VALUE", "a value that the player has saved before; in quotation marks it is a text",
     &Director::Save},
    {"seed", "NUMBER", "what chance begins with; 1 unless given", &Director::Seed},
    {"size", "WIDTH HEIGHT", "of the screen in pixels; 1600 900 unless given", &Director::Size},
    {"scene", "NAME", "plays the game's first scenes, if that has not happened yet, and goes to this one",
     &Director::GoToScene},
    {"wait", "SECONDS", "lets time pass; it does so at time scale 0 as well", &Director::Wait},
    {"until", "PLACE [SECONDS]",
     "waits until an object is active, or something at a point takes touches; at most 10 s unless given",
     &Director::WaitUntil},
    {"tap", "PLACE", "presses and releases a finger; fails when something covers the object", &Director::Tap},
    {"drag", "PLACE PLACE [SECONDS]",
     "presses at the first place, moves to the second in so many seconds (0.5) and releases", &Director::Drag},
    {"press", "FINGER PLACE", "a finger, by its number, comes down and stays", &Director::Press},
    {"move", "FINGER PLACE [SECONDS]", "it moves on, at once or in so many seconds", &Director::Move},
    {"release", "FINGER", "and goes up", &Director::Release},
    {"back", "", "the device's back key", &Director::GoBack},
    {"pause", "[SECONDS]", "the application goes to the background and comes back after so many seconds (1)",
     &Director::Pause},
    {"focus", "on|off", "the application gets or loses the focus", &Director::Focus},
    {"call", "OBJECT OPERATION [VALUE]", "calls an operation of one of the object's components by its name",
     &Director::Call},
    {"expect", "OBJECT", "holds when it is active", &Director::Expect},
    {"expect", "no OBJECT", "holds when there is no such active object", &Director::Expect},
    {"expect", "text OBJECT TEXT", "the lettering on the object or below it", &Director::Expect},
    {"expect", "saved KEY VALUE", "what the game has saved; the value \"nothing\" without quotation marks: no such key",
     &Director::Expect},
    {"expect", "scene NAME", "the scene that plays", &Director::Expect},
    {"expect", "error TEXT", "an error with this text was logged; any other error ends the script", &Director::Expect},
    {"picture", "FILE", "saves what the next frame shows as PNG; only these frames are drawn", &Director::Picture},
    {"log", "[OBJECT]", "prints the active objects, or those below one, with their components and texts",
     &Director::Show},
};

std::string Director::Help() {
  std::string help =
      "director FILE plays a script, a command a line; \"-\" reads it from the standard input.\n"
      "Time is simulated, 60 frames a second, as fast as it can, with an empty folder of saved values.\n"
      "It ends with 1 at the first thing that does not hold, and says which.\n\n"
      "An OBJECT is named by the end of its path, such as \"Menu/Play\"; a PLACE is an object, or a point of the\n"
      "screen as two shares from its left and upper edge, such as 50% 80%. Words with spaces stand in quotation\n"
      "marks; # begins a comment.\n\n";
  for (const Command& command : commands) {
    std::string usage = std::string(command.name) + " " + command.arguments;
    usage.resize(std::max<size_t>(usage.size() + 1, 33), ' ');
    help += "  " + usage + command.explanation + "\n";
  }
  return help;
}

Director::Director(std::vector<Line> lines) : script(std::move(lines)) {
  Random::Shared().Seed(1);
  for (Line line : script)
    if (line.Take("").text == "expect" && line.NextIs("error")) {
      line.Take("");
      expectedErrors.push_back(line.Take("the error's text").text);
    }
  Log::onError = [this](const std::string& text) { errors.push_back(text); };
}

Director::~Director() { Log::onError = nullptr; }

void Director::Play() {
  for (Line& line : script) {
    try {
      PlayLine(line);
    } catch (const std::exception& problem) {
      throw Failure(std::to_string(line.number) + ": " + line.text + ": " + problem.what());
    }
  }
}

void Director::PlayLine(Line& line) {
  const std::string name = line.Take("the command").text;
  auto command = std::find_if(commands.begin(), commands.end(), [&](const Command& each) { return each.name == name; });
  if (command == commands.end()) {
    std::vector<std::string> names;
    for (const Command& each : commands) names.push_back(each.name);
    throw Failure("there is no command '" + name + "'; did you mean '" + Nearest(name, names) + "'?");
  }
  (this->*command->play)(line);
  line.End();
}

void Director::Start() {
  if (started) return;
  started = true;
  FirstScenes::Enter();
  Frame(frame);
}

void Director::Frame(float seconds) {
  Loop::Frame(seconds);
  firstScenesPlayed = firstScenesPlayed || FirstScenes::AreOver();
  for (const std::string& error : errors)
    if (std::none_of(expectedErrors.begin(), expectedErrors.end(),
                     [&](const std::string& expected) { return Contains(error, expected); }))
      throw Failure("an error was logged: " + error);
}

void Director::Frames(int count) {
  for (int i = 0; i < count; i++) Frame(frame);
}

template <class Test>
bool Director::PlayUntil(const Test& test, float seconds) {
  for (float passed = 0; passed < seconds && !test(); passed += frame) Frame(frame);
  return test();
}

SceneObject& Director::TakeObject(Line& line) {
  Start();
  return Places::Get(line.Take("the object").text);
}

Vector2 Director::TakePlace(Line& line) {
  if (!line.NextIsShare()) return Places::PixelOf(TakeObject(line));
  float x = line.TakeNumber("the share from the left"), y = line.TakeNumber("the share from above");
  return {x / 100 * static_cast<float>(Screen::width), (1 - y / 100) * static_cast<float>(Screen::height)};
}

void Director::Save(Line& line) {
  if (started) throw Failure("values are saved before the game begins");
  std::string key = line.Take("the key").text;
  bool isNumber = line.NextIsNumber();
  std::string value = line.Take("the value").text;
  if (!isNumber) return Saved::SetText(key, value);
  double number = *ToNumber(value);
  if (value.find_first_not_of("-0123456789") == std::string::npos && std::abs(number) < 2147483648.0)
    Saved::SetInt(key, static_cast<int>(number));
  else
    Saved::SetFloat(key, static_cast<float>(number));
}

void Director::Seed(Line& line) { Random::Shared().Seed(static_cast<uint64_t>(line.TakeNumber("the number"))); }

void Director::Size(Line& line) {
  int width = static_cast<int>(line.TakeNumber("the width")), height = static_cast<int>(line.TakeNumber("the height"));
  if (width < 1 || height < 1 || width > 8192 || height > 8192) throw Failure("a screen has 1 to 8192 pixels each way");
  Screen::width = width;
  Screen::height = height;
  Screen::safeArea = {0, 0, static_cast<float>(width), static_cast<float>(height)};
}

void Director::GoToScene(Line& line) {
  std::string name = line.Take("the scene's name").text;
  Start();
  if (!PlayUntil([&] { return firstScenesPlayed; }, longestLoad))
    throw Failure("the first scenes do not end; '" + Scenes::Active().Name() + "' plays");
  if (Scenes::Active().Name() == name) return;
  SceneLoad load = Scenes::Load(name);
  if (!PlayUntil([&] { return load.IsDone(); }, longestLoad)) throw Failure("it does not load");
}

void Director::Wait(Line& line) {
  Start();
  Frames(static_cast<int>(std::lround(line.TakeNumber("the time") / frame)));
}

void Director::WaitUntil(Line& line) {
  Start();
  bool isPoint = line.NextIsShare();
  Vector2 point = isPoint ? TakePlace(line) : Vector2();
  std::string path = isPoint ? "" : line.Take("the object").text;
  float most = line.HasMore() ? line.TakeNumber("the time") : 10;
  if (PlayUntil([&] { return isPoint ? !Touchables::At(point).empty() : static_cast<bool>(Places::Find(path)); }, most))
    return;
  if (isPoint) throw Failure("nothing there takes touches");
  Places::Get(path);
}

void Director::Tap(Line& line) {
  Vector2 place;
  if (line.NextIsShare()) {
    place = TakePlace(line);
    Start();
  } else {
    SceneObject& object = TakeObject(line);
    place = Places::PixelOf(object);
    Places::CheckTouchable(object, place);
  }
  Input::Press(0, place);
  Frames(3);
  Input::Release(0);
  Frames(2);
}

void Director::MoveTo(int finger, Vector2 from, Vector2 to, float seconds) {
  int steps = std::max(1, static_cast<int>(std::lround(seconds / frame)));
  for (int i = 1; i <= steps; i++) {
    Input::Move(finger, from + (to - from) * (static_cast<float>(i) / static_cast<float>(steps)));
    Frame(frame);
  }
  fingers[finger] = to;
}

void Director::Drag(Line& line) {
  Start();
  Vector2 from = TakePlace(line), to = TakePlace(line);
  float seconds = line.HasMore() ? line.TakeNumber("the time") : 0.5f;
  Input::Press(0, from);
  Frame(frame);
  MoveTo(0, from, to, seconds);
  Input::Release(0);
  Frames(2);
  fingers.erase(0);
}

void Director::Press(Line& line) {
  Start();
  int finger = static_cast<int>(line.TakeNumber("the finger"));
  fingers[finger] = TakePlace(line);
  Input::Press(finger, fingers[finger]);
  Frame(frame);
}

void Director::Move(Line& line) {
  int finger = static_cast<int>(line.TakeNumber("the finger"));
  if (!fingers.contains(finger)) throw Failure("this finger is not down");
  Vector2 to = TakePlace(line);
  MoveTo(finger, fingers[finger], to, line.HasMore() ? line.TakeNumber("the time") : 0);
}

void Director::Release(Line& line) {
  int finger = static_cast<int>(line.TakeNumber("the finger"));
  if (!fingers.erase(finger)) throw Failure("this finger is not down");
  Input::Release(finger);
  Frames(2);
}

void Director::GoBack(Line&) {
  Start();
  Input::Back();
  Frames(2);
}

void Director::Pause(Line& line) {
  Start();
  float seconds = line.HasMore() ? line.TakeNumber("the time") : 1;
  Lifecycle::TellPause(true);
  Lifecycle::TellPause(false);
  Frame(seconds);  // no frame is played in the background, so the next one is that long
}

void Director::Focus(Line& line) {
  Start();
  std::string state = line.Take("on or off").text;
  if (state != "on" && state != "off") throw Failure("it is on or off, not '" + state + "'");
  Lifecycle::TellFocus(state == "on");
  Frame(frame);
}

void Director::Call(Line& line) {
  SceneObject& object = TakeObject(line);
  std::string operation = line.Take("the operation").text;
  OperationValue value;
  if (line.HasMore()) {
    bool isNumber = line.NextIsNumber();
    const Word& word = line.Take("the value");
    if (isNumber)
      value = *ToNumber(word.text);
    else if (!word.quoted && (word.text == "true" || word.text == "false"))
      value = word.text == "true";
    else
      value = word.text;
  }
  std::vector<std::string> names;
  std::vector<Component*> components = object.Components();  // the call may change them
  for (Component* component : components) {
    for (const Operation& each : component->GetType().Operations()) names.push_back(each.name);
    if (!CallOperation(*component, operation, value)) continue;
    return Frame(frame);
  }
  throw Failure("no component there has it" +
                (names.empty() ? "" : "; the nearest is '" + Nearest(operation, names) + "'"));
}

void Director::Expect(Line& line) {
  Start();
  auto takeIf = [&](const char* word) { return line.NextIs(word) && (line.Take(word), true); };
  if (takeIf("error")) return ExpectError(line.Take("the error's text").text);
  if (takeIf("no")) {
    std::string path = line.Take("the object").text;
    if (Ref<SceneObject> found = Places::Find(path)) throw Failure("'" + Places::PathOf(*found) + "' is active");
  } else if (takeIf("text")) {
    std::string found = Places::TextOn(TakeObject(line));
    if (found != line.Take("the text").text) throw Failure("it is " + Quote(found));
  } else if (takeIf("saved")) {
    std::string key = line.Take("the key").text;
    ExpectSaved(key, line.Take("the value"));
  } else if (takeIf("scene")) {
    std::string found = Scenes::Active().Name();
    if (found != line.Take("the scene's name").text) throw Failure("it is '" + found + "'");
  } else {
    TakeObject(line);
  }
}

void Director::ExpectError(const std::string& text) {
  auto found =
      std::find_if(errors.begin(), errors.end(), [&](const std::string& error) { return Contains(error, text); });
  if (found == errors.end()) throw Failure("no such error was logged");
  errors.erase(found);
}

void Director::ExpectSaved(const std::string& key, const Word& value) {
  std::string found = SavedAsText(key);
  std::optional<double> number = value.quoted ? std::nullopt : ToNumber(value.text);
  bool holds = number ? ToNumber(found) && std::abs(*ToNumber(found) - *number) < 1e-4
                      : found == Quote(value.text) || (!value.quoted && found == value.text);
  if (!holds) throw Failure("it is " + found);
}

void Director::Picture(Line& line) {
  Start();
  Window::Picture(line.Take("the file").text);
  Frame(frame);
}

void Director::Show(Line& line) {
  Start();
  std::string text;
  if (line.HasMore())
    text = Places::Describe(TakeObject(line));
  else
    detail::VisitActiveRoots([&](SceneObject& root) { return text += Places::Describe(root), true; });
  std::printf("%s", text.c_str());
}
