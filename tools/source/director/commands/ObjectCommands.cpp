/*
 * Gives scripts direct access to the objects of the running scene: placing, moving, switching,
 * calling, setting, comparing and printing them. A command takes its words from the line in the
 * order of its usage text, finds the object through Director or Places, and leaves reading and
 * writing of fields to Readings. Several of those that change something play one frame afterwards,
 * so that the next line meets the outcome. Both field checks share Claim, which reads the
 * comparison once and can be asked again and again.
 */
#include <filesystem>

#include "runtime/content/Content.h"
#include "runtime/content/TemplateFile.h"
#include "runtime/physics/Body.h"
#include "tools/source/director/Commands.h"
#include "tools/source/director/Director.h"
#include "tools/source/director/Places.h"
#include "tools/source/director/Readings.h"

namespace ObjectCommands {

void Place(Line& line) {
  Director::Start();
  Ref<SceneObject> source = Places::Template(line.Take("the template").text);
  // Below an object the copy gets only its parent; at a spot it keeps the template's own rotation.
  // Either way it is switched on, whatever the template's state.
  if (line.TakeIf("in"))
    Copy(source, Director::TakeObject(line).transform)->SetActive(true);
  else
    Copy(source, Director::TakeSpot(line), source->transform.Rotation())->SetActive(true);
  Director::Frame();
}

void Write(Line& line) {
  SceneObject& top = Director::TakeObject(line);
  WriteTemplateFile(top, line.Take("the file").text);
}

void Put(Line& line) {
  Transform& moved = Director::TakeObject(line).transform;
  moved.SetPosition(Director::TakeSpot(line));
  // Without an angle the object keeps the one it has.
  if (line.HasMore()) moved.SetAngle(line.TakeNumber("the angle"));
  Director::Frame();
}

void Push(Line& line) {
  Ref<Body> body = Director::TakeObject(line).GetAbove<Body>();
  if (!body) throw Failure("it has no body");
  // Values in braces are evaluated from left to right, so X is sure to be read before Y.
  body->SetVelocity({line.TakeNumber("the speed to the right"), line.TakeNumber("the speed upwards")});
}

void Switch(Line& line) {
  Director::Start();
  // Must find inactive objects too, or nothing could ever be switched on.
  SceneObject& object = Places::GetEvenInactive(line.Take("the object").text);
  object.SetActive(line.TakeSwitch());
  Director::Frame();
}

// Tries the narrowest kind first: 5 becomes a number, true and false become truth values, and only
// what is left is passed as text. With no word left the value is empty.
OperationValue TakeOperationValue(Line& line) {
  if (!line.HasMore()) return {};
  if (line.NextIsNumber()) return *ToNumber(line.Take("the value").text);
  if (line.TakeIf("true")) return true;
  if (line.TakeIf("false")) return false;
  return line.Take("the value").text;
}

void Call(Line& line) {
  SceneObject& object = Director::TakeObject(line);
  std::string operation = line.Take("the operation").text;
  OperationValue value = TakeOperationValue(line);
  std::vector<std::string> names;
  std::vector<Component*> components = object.Components();  // the call may change them
  for (Component* component : components) {
    for (const Operation& each : component->GetType().Operations()) names.push_back(each.name);
    // The first component that takes the operation ends the search, so a later one with the same
    // operation is not called. The names gathered so far serve only the hint in the failure, and
    // by then they cover all components.
    if (!CallOperation(*component, operation, value)) continue;
    return Director::Frame();
  }
  throw Failure("no component there has it" +
                (names.empty() ? "" : "; the nearest is '" + Nearest(operation, names) + "'"));
}

void Set(Line& line) {
  SceneObject& object = Director::TakeObject(line);
  std::string field = line.Take("the field").text;
  Readings::Write(object, field, line.Take("the value"));
}

// Such as: Cart health < 50
struct Claim {
  // Members are set up in the order they are declared, so path must stay declared before field, or
  // the two words would change places.
  explicit Claim(Line& line) : path(line.Take("the object").text), field(line.Take("the field").text) {
    for (const char* sign : {"<", ">"})
      if (line.TakeIf(sign)) relation = *sign;
    value = line.Take("the value").text;
    if (line.TakeIf("within")) tolerance = line.TakeNumber("the tolerance");
  }

  // Looks the object up by its path each time, so a wait also works when the object is replaced by
  // another of that name meanwhile.
  std::string Found() const { return Readings::Read(Places::GetEvenInactive(path), field); }
  bool Holds() const {
    std::string found = Found();
    // A counter that shows "250" in quotes can be held against > 200, since the quotes are cut off
    // first. With an equals comparison they stay, and the text is compared as it is or with quotes
    // around the wanted value. If either side is no number, < and > do not hold. Equal numbers may
    // differ by the tolerance: 2.0005 still passes for 2.
    bool isTextToMeasure = relation != '=' && found.starts_with('"');  // such as a counter's figure
    std::optional<double> is = ToNumber(isTextToMeasure ? found.substr(1, found.size() - 2) : found),
                          wanted = ToNumber(value);
    if (!is || !wanted) return relation == '=' && (found == value || found == InQuotes(value));
    return relation == '<' ? *is < *wanted : relation == '>' ? *is > *wanted : std::abs(*is - *wanted) <= tolerance;
  }

  std::string path, field, value;
  char relation = '=';
  double tolerance = 1e-3;
};

void ExpectField(Line& line) {
  Director::Start();
  // The failure reads the field afresh and tells what was found instead.
  if (Claim claim(line); !claim.Holds()) throw Failure("it is " + claim.Found());
}

void WaitUntilField(Line& line) {
  Claim claim(line);
  // The claim has taken its words already, so a number that is left over can only be the time
  // limit.
  if (!Director::PlayUntil([&] { return claim.Holds(); }, line.TakeNumberOr(10)))
    throw Failure("it is " + claim.Found());
}

void Show(Line& line) {
  Director::Start();
  std::string text;
  if (line.HasMore())
    text = Places::Describe(Director::TakeObject(line));
  else
    detail::VisitActiveRoots([&](SceneObject& root) { return text += Places::Describe(root), true; });
  // Printed through "%s" because the texts of objects may contain percent signs, which must not be
  // taken for a format.
  std::printf("%s", text.c_str());
}

void ShowFields(Line& line) {
  Director::Start();
  SceneObject& object = Places::GetEvenInactive(line.Take("the object").text);
  std::string text = Places::PathOf(object) + ":";
  // With no field named, all are shown, and the loop below then has nothing to do.
  if (!line.HasMore()) text += Readings::All(object);
  while (line.HasMore()) {
    std::string field = line.Take("the field").text;
    text += " " + field + " " + Readings::Read(object, field);
  }
  std::printf("%s\n", text.c_str());
}

const bool known = Commands::Add(
    "Objects and their fields",
    {{"place", "TEMPLATE SPOT|in OBJECT", "a copy of a template comes to stand there, or below that object", &Place},
     {"write", "OBJECT FILE", "keeps it as a template", &Write},
     {"put", "OBJECT SPOT [ANGLE]", "moves it there", &Put},
     {"push", "OBJECT X Y", "gives its body this velocity", &Push},
     {"switch", "OBJECT on|off", "activates or deactivates it", &Switch},
     {"call", "OBJECT OPERATION [VALUE]", "calls an operation of one of the object's components by its name", &Call},
     {"set", "OBJECT FIELD VALUE", "a FIELD is mass, Body.mass or motor.speed; the value as in a template: [1,2]",
      &Set},
     {"expect field", "OBJECT FIELD [<|>] VALUE [within N]",
      "also x, y, angle, speed and all else that \"log fields\" shows", &ExpectField},
     {"until field", "OBJECT FIELD [<|>] VALUE [SECONDS]", "waits until that holds", &WaitUntilField},
     {"log", "[OBJECT]", "prints the active objects, or those below one, with pose, speed, components and texts",
      &Show},
     {"log fields", "OBJECT [FIELD ...]", "prints these fields of it, or all", &ShowFields}});

}  // namespace ObjectCommands
