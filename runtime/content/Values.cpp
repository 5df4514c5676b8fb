// How the reader turns JSON into the values of fields.
#include "runtime/content/Reader.h"
#include "runtime/object/Layers.h"

using Json = nlohmann::ordered_json;

// Fail never returns, so here and below the code after a check can rely on the kind of JSON it has
// tested.
std::string ContentReader::TextOf(const Json& json, const std::string& place) const {
  if (!json.is_string()) Fail(place, "expected a text");
  return json.get<std::string>();
}
bool ContentReader::TruthOf(const Json& json, const std::string& place) const {
  if (!json.is_boolean()) Fail(place, "expected true or false");
  return json.get<bool>();
}
const Json& ContentReader::ListOf(const Json& json, const std::string& place) const {
  if (!json.is_array()) Fail(place, "expected a list in brackets");
  return json;
}

// The cast to void* gives the start of the whole object, whatever its class, since
// ReadRecordFields works on a bare address and serves plain records too.
void ContentReader::ReadFields(Object& target, const Json& json, const std::string& place,
                               std::initializer_list<std::string_view> skip) {
  ReadRecordFields(target.GetType().Fields(target), dynamic_cast<void*>(&target), json, place, skip);
}

// Only members that the JSON names are touched; the other fields keep what they had, be it a
// default or something inherited. A member without a field fails instead of being passed over.
void ContentReader::ReadRecordFields(const std::vector<Field>& fields, void* record, const Json& json,
                                     const std::string& place, std::initializer_list<std::string_view> skip) {
  if (!json.is_object()) Fail(place, "expected fields in braces");
  for (auto& [member, value] : json.items()) {
    if (std::find(skip.begin(), skip.end(), member) != skip.end()) continue;
    // From the end: a derived class may name a field of its base again.
    auto field = std::find_if(fields.rbegin(), fields.rend(),
                              [&, &name = member](const Field& each) { return each.name == name; });
    if (field == fields.rend()) {
      std::vector<std::string> names;
      for (const Field& each : fields) names.push_back(each.name);
      Fail(place, "no field '" + member + "'", Nearest(member, names));
    }
    ReadValue(*field->type, field->In(record), value, place + "." + member);
  }
}

// Calls itself for what lists, maps, optionals and records hold. The place grows on the way down,
// as in "keys[2].time", so that a failure names the exact spot.
void ContentReader::ReadValue(const FieldType& type, void* value, const Json& json, const std::string& place) {
  using Kind = FieldType::Kind;
  switch (type.kind) {
    case Kind::Truth: return type.set(value, TruthOf(json, place));
    case Kind::Whole:
      // A number written with a point, such as 2.0, is no integer to the JSON library and fails
      // here, while a decimal field takes 2 as well as 2.0.
      if (!json.is_number_integer()) Fail(place, "expected a whole number");
      return type.SetWhole(value, json.get<int64_t>());
    case Kind::Decimal:
      if (!json.is_number()) Fail(place, "expected a number");
      return type.set(value, json.get<double>());
    case Kind::Text: *static_cast<std::string*>(value) = TextOf(json, place); return;
    case Kind::Enumeration: return ReadName(type, value, json, place);
    case Kind::Numbers: return ReadNumbers(static_cast<float*>(value), type.size / sizeof(float), json, place);
    case Kind::List:
      // ListOf checks before anything changes. The list has its full size before an element is
      // read, because a '#' reference within an element is remembered by its address and later
      // growth could move it.
      type.resize(value, ListOf(json, place).size());
      for (size_t i = 0; i < json.size(); i++)
        ReadValue(type.element(), type.at(value, i), json[i], place + "[" + std::to_string(i) + "]");
      return;
    // A std::vector<bool> packs its values into bits, so there is no address of an element to hand
    // to ReadValue.
    case Kind::Truths: {
      auto& truths = *static_cast<std::vector<bool>*>(value);
      truths.clear();
      for (const Json& each : ListOf(json, place)) truths.push_back(TruthOf(each, place));
      return;
    }
    case Kind::Optional:
      // Null empties the optional; anything else first makes room for one value, which is then
      // read in place.
      type.resize(value, json.is_null() ? 0 : 1);
      if (!json.is_null()) ReadValue(type.element(), type.at(value, 0), json, place);
      return;
    case Kind::Map: return ReadMap(type, value, json, place);
    case Kind::Record:
      // A mask of layers is told by its function for fields and may be a list of names: layers
      // number 0 and 3 give 1 | 8 = 9, and an empty list gives 0. In braces it is read like other
      // records.
      if (type.fields == &detail::FieldsOfRecord<LayerMask> && json.is_array()) {
        int bits = 0;
        for (const Json& name : json) bits |= static_cast<int>(1u << LayerOf(name, place));
        static_cast<LayerMask*>(value)->bits = bits;
        return;
      }
      if (json.is_array())
        ReadRecordList(type.fields(), value, json, place);
      else
        ReadRecordFields(type.fields(), value, json, place, {});
      return;
    case Kind::Reference: return ReadReference(type, *static_cast<RefData*>(value), json, place);
  }
}

// Like a list, it takes the place of the inherited one as a whole.
void ContentReader::ReadMap(const FieldType& type, void* map, const Json& json, const std::string& place) {
  if (!json.is_object()) Fail(place, "expected keys and values in braces");
  type.resize(map, 0);
  for (auto& [name, value] : json.items()) {
    std::optional<MapKey> key = type.KeyFrom(name);
    if (int number; !key && type.key().names) ReadName(type.key(), &number, name, place);  // fails, with the nearest
    if (!key) Fail(place, "the key '" + name + "' is no whole number");
    ReadValue(type.element(), type.entry(map, *key), value, place + "." + name);
  }
}

// Made at the first call and never destroyed, so the map can still be used while other static
// objects are torn down at exit.
std::map<std::string, Asset*>& ContentReader::InnerRecords() {
  static auto& records = *new std::map<std::string, Asset*>();
  return records;
}

// A record written where a path would stand. All copies of its holder share it, as they would share a file; and a
// scene that is read again finds the one it made before.
Asset& ContentReader::ReadInnerRecord(const Type& wanted, const Json& json, const std::string& place) const {
  // The key is the compact text, so blanks don't matter but the order of members does. The
  // reference into the map holds even if reading this record adds inner records of its own, since
  // a std::map leaves its entries in place.
  Asset*& record = InnerRecords()[json.dump()];
  if (!record) {
    // A reader of its own keeps this record's pending references apart, and its file name carries
    // the place for messages. If reading throws, the entry stays null and the next request tries
    // again.
    record = ContentReader(file + ": " + place).ReadRecord(json);
    record->OnLoaded();
  }
  // Checked for a record found in the map as well, since the same text may stand where another
  // type is wanted.
  if (!wanted.cast(record)) Fail(place, "a " + record->GetType().name + " is no " + wanted.name);
  return *record;
}

// A whole number is taken as it is, without a check that some name has that value.
void ContentReader::ReadName(const FieldType& type, void* value, const Json& json, const std::string& place) const {
  if (json.is_number_integer()) return type.set(value, json.get<double>());
  const EnumNames& names = type.names();
  if (names.areFlags && json.is_array()) {
    int set = 0;
    for (const Json& flag : json) {
      // The field itself serves as scratch space for each flag, and the sum is stored at the end:
      // flags of 1 and 4 leave 5, an empty list leaves 0.
      ReadName(type, value, flag, place);
      set |= static_cast<int>(type.get(value));
    }
    return type.set(value, set);
  }
  // JSON that is no text is turned into its text, so that the message can show what stood there.
  std::string name = json.is_string() ? json.get<std::string>() : json.dump();
  if (std::optional<int> number = names.Value(name)) return type.set(value, *number);
  std::vector<std::string> all;
  for (const EnumNames::Entry& entry : names.entries) all.push_back(entry.name);
  Fail(place, "no " + names.type + " '" + name + "'", Nearest(name, all));
}

void ContentReader::ReadNumbers(float* numbers, size_t count, const Json& json, const std::string& place) const {
  if (json.is_string() && count == 4) return ReadColor(numbers, json.get<std::string>(), place);
  // Fewer numbers than the field holds will do, but at least two, or one where it holds just one.
  // The rest keep their values: [1, 2] for three numbers leaves the third alone.
  if (!json.is_array() || json.size() > count || json.size() < std::min<size_t>(count, 2))
    Fail(place, "expected " + std::to_string(count) + " numbers in brackets");
  for (size_t i = 0; i < json.size(); i++) {
    if (!json[i].is_number()) Fail(place, "expected numbers");
    numbers[i] = json[i].get<float>();
  }
}

void ContentReader::ReadColor(float* numbers, const std::string& text, const std::string& place) const {
  // Checked in full first, because std::stoi would throw an error of its own or stop quietly at a
  // character that is no hex digit.
  bool isColor = text.starts_with('#') && (text.size() == 7 || text.size() == 9) &&
                 text.find_first_not_of("0123456789abcdefABCDEF", 1) == std::string::npos;
  if (!isColor) Fail(place, "a colour reads '#rrggbb' or '#rrggbbaa'");
  // Opaque unless the text has a fourth pair, which then overwrites it. "#ff8000" gives 255 / 255
  // = 1, 128 / 255 = about 0.5 and 0, with 1 for alpha.
  numbers[3] = 1;
  for (size_t i = 0; i * 2 + 1 < text.size(); i++)
    numbers[i] = static_cast<float>(std::stoi(text.substr(i * 2 + 1, 2), nullptr, 16)) / 255;
}

// A short record may give its fields in their order, without names: the key of a curve as [0.5, 2]. One that holds
// nothing but a list is written as that list: a curve as its keys.
void ContentReader::ReadRecordList(const std::vector<Field>& fields, void* record, const Json& json,
                                   const std::string& place) {
  if (fields.size() == 1 && fields[0].type->kind == FieldType::Kind::List)
    return ReadValue(*fields[0].type, fields[0].In(record), json, place);
  // Too many values fail, but too few are fine: the fields at the end keep what they had.
  if (json.size() > fields.size()) Fail(place, "expected " + std::to_string(fields.size()) + " values at most");
  for (size_t i = 0; i < json.size(); i++)
    ReadValue(*fields[i].type, fields[i].In(record), json[i], place + "." + fields[i].name);
}

void ContentReader::ReadReference(const FieldType& type, RefData& reference, const Json& json,
                                  const std::string& place) {
  // Emptied first, so null leaves no target behind, and a '#' reference stays empty until it is
  // resolved.
  reference = {};
  if (json.is_null()) return;
  const Type* target = Type::Find(type.target());
  if (!target) Fail(place, type.target() + " is no class that content can refer to");
  if (json.is_object() && json.contains("type")) {
    Asset& record = ReadInnerRecord(*target, json, place);
    // The pointer is cast to the wanted type, while slot and id tell whether the object still
    // lives.
    reference = {target->cast(&record), record.Slot(), record.Id()};
    return;
  }
  if (!json.is_string()) Fail(place, "expected a path, '#' and the name of an object in this file, or null");
  std::string path = json.get<std::string>();
  if (path.starts_with('#')) {
    // Without a colon, find_last_of gives npos, which min turns into the length, so the path runs
    // to the end. "#Hero/Arm:2" gives the path "Hero/Arm" and "2"; "#Hero/Arm" gives the same path
    // and "1".
    size_t colon = std::min(path.find_last_of(':'), path.size());
    std::string which = colon < path.size() ? path.substr(colon + 1) : "1";
    // The object may come later in the file, so only the address of the reference is noted. The
    // field must not move until Resolve has run.
    pending.push_back({&reference, target, path.substr(1, colon - 1), which, place, owner});
    return;
  }
  Object* found = &FindAsset(*target, path, place);
  // A template of which a component is wanted.
  if (auto* object = dynamic_cast<SceneObject*>(found); object && !target->cast(found)) {
    for (Component* component : object->Components())
      if (target->cast(component)) found = component;
  }
  // Null when neither the asset nor, for a template, one of its components is of the wanted type.
  void* pointer = target->cast(found);
  if (!pointer) Fail(place, "'" + path + "' is no " + target->name);
  reference = {pointer, found->Slot(), found->Id()};
}

int ContentReader::LayerOf(const Json& json, const std::string& place) const {
  std::string name = TextOf(json, place);
  std::vector<std::string> all = Layers::Names();
  // Tested against the list of names first, so Layers::Number is asked only for a name that
  // exists.
  if (std::find(all.begin(), all.end(), name) == all.end()) Fail(place, "no layer '" + name + "'", Nearest(name, all));
  return Layers::Number(name);
}
