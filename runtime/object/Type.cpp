/*
 * Keeps the table of run-time classes by name and answers questions about them. Named hands out an
 * entry that may still be empty, and Register later fills that same entry, so the order in which
 * the two happen doesn't matter. An entry without a cast is only named so far, and the searches
 * pass over it. Field and operation lists are built on first request and then kept in the Type.
 */
#include "runtime/object/Type.h"

#include <algorithm>
#include <unordered_map>

namespace {
// By name, those too that are only named so far. They stay for the whole run, for references and content hold on to
// them.
std::unordered_map<std::string, std::unique_ptr<Type>>& Known() {
  // Made on first use, since registrations run during static start-up, when a plain global might
  // not exist yet.
  static std::unordered_map<std::string, std::unique_ptr<Type>> known;
  return known;
}

Type& Entry(std::string_view name) {
  std::unique_ptr<Type>& type = Known()[std::string(name)];
  if (!type) type = std::make_unique<Type>();
  return *type;
}

// How many letters must change to turn one word into the other.
size_t Difference(std::string_view a, std::string_view b) {
  // One row of the edit distance table, overwritten for each letter of a; corner keeps the value
  // diagonally above. "Gate" and "gates" differ by 1, as case doesn't count.
  std::vector<size_t> row(b.size() + 1);
  for (size_t j = 0; j <= b.size(); j++) row[j] = j;
  for (size_t i = 1; i <= a.size(); i++) {
    size_t corner = row[0];
    row[0] = i;
    for (size_t j = 1; j <= b.size(); j++) {
      size_t changed = corner + (std::tolower(a[i - 1]) == std::tolower(b[j - 1]) ? 0 : 1);
      corner = row[j];
      row[j] = std::min({changed, row[j] + 1, row[j - 1] + 1});
    }
  }
  return row[b.size()];
}
}  // namespace

void OperationList::Add(const char* names, std::initializer_list<Call> calls) {
  std::vector<std::string> split = detail::SplitNames(names);
  // Names and calls are matched by position, so there must be a name for every call.
  size_t index = 0;
  for (Call call : calls) operations.push_back({split[index++], call});
}

Type::Type() = default;
Type::Type(Type&&) noexcept = default;
Type& Type::operator=(Type&&) noexcept = default;
Type::~Type() = default;

const std::vector<Field>& Type::Fields(Object& example) const {
  if (!fields) {
    FieldList list(dynamic_cast<void*>(&example));
    std::vector<const Type*> line;
    // Gathered from the class up to its top base, then run backwards so that base fields come
    // first.
    for (const Type* type = this; type; type = type->base) line.push_back(type);
    for (auto type = line.rbegin(); type != line.rend(); ++type)
      if ((*type)->listFields) (*type)->listFields(example, list);
    fields = std::make_unique<std::vector<Field>>(std::move(list.fields));
    // Set here alone, so HoldsReferences reads false until Fields has run once for this class.
    holdsReferences =
        std::any_of(fields->begin(), fields->end(), [](const Field& field) { return field.type->HoldsReferences(); });
  }
  return *fields;
}

void Type::CopyFields(Object& from, Object& to) const {
  // The one field list serves both objects, so both must be of this class.
  for (const Field& field : Fields(from)) field.type->Copy(field.In(to), field.In(from));
}

const std::vector<Operation>& Type::Operations() const {
  if (!operations) {
    OperationList list;
    // Interfaces are registered without this function and get an empty list.
    if (listOperations) listOperations(list);
    operations = std::make_unique<std::vector<Operation>>(std::move(list.operations));
  }
  return *operations;
}

const Field* Type::FindField(Object& example, std::string_view name) const {
  for (const Field& field : Fields(example))
    if (field.name == name) return &field;
  return nullptr;
}

const Type* Type::Find(std::string_view name) {
  auto found = Known().find(std::string(name));
  return found == Known().end() || !found->second->cast ? nullptr : found->second.get();
}

std::vector<const Type*> Type::AllBelow(const Type& base) {
  std::vector<const Type*> all;
  for (const auto& [name, type] : Known())
    if (type->cast && type.get() != &base && type->Is(base)) all.push_back(type.get());
  // The table has no fixed order; sorting by name gives the same result in each run.
  std::sort(all.begin(), all.end(), [](const Type* a, const Type* b) { return a->name < b->name; });
  return all;
}

std::string Type::NearestName(std::string_view wrong, const Type* base) {
  std::vector<std::string> names;
  for (const auto& [name, type] : Known())
    if (type->cast && (!base || type->Is(*base))) names.push_back(name);
  return Nearest(wrong, names);
}

const Type& Type::Named(std::string_view name) { return Entry(name); }

const Type& Type::Register(Type type) {
  Type& entry = Entry(type.name);
  // Filled in place, because Is compares addresses and others may already hold this entry. A
  // second registration of the same name changes nothing.
  if (!entry.cast) entry = std::move(type);
  return entry;
}

bool CallOperation(Object& target, std::string_view name, const OperationValue& value) {
  const std::vector<Operation>& operations = target.GetType().Operations();
  // From the end: an operation that a derived class names again is its own.
  for (auto operation = operations.rbegin(); operation != operations.rend(); ++operation) {
    if (operation->name != name) continue;
    operation->call(target, value);
    return true;
  }
  return false;
}

std::string Nearest(std::string_view wrong, const std::vector<std::string>& right) {
  // Equal distances are settled by the alphabet: for "Gat", "Bat" wins over "Cat" whatever their
  // order in the list. An empty list gives an empty text.
  auto nearest = std::min_element(right.begin(), right.end(), [&](const std::string& a, const std::string& b) {
    return std::pair(Difference(wrong, a), std::string_view(a)) < std::pair(Difference(wrong, b), std::string_view(b));
  });
  return nearest == right.end() ? "" : *nearest;
}

namespace {
std::string WithDots(std::string name) {
  for (size_t at = name.find("::"); at != std::string::npos; at = name.find("::", at)) name.replace(at, 2, ".");
  return name;
}
}  // namespace

// "const char* detail::Signature() [with T = Logic::Weapon::Catapult]"
std::string detail::NameFromSignature(const char* signature) {
  // Takes what stands between "T = " and the last bracket; the example becomes
  // "Logic.Weapon.Catapult".
  std::string text = signature;
  size_t from = text.find("T = ") + 4;
  return WithDots(text.substr(from, text.find_last_of(']') - from));
}

// "static const Type& Logic::Weapon::Catapult::StaticType()"
std::string detail::ClassOfSignature(std::string_view signature) {
  // Skips the "& " after the return type. The result must equal that of NameFromSignature, or
  // StaticType would refer to an entry that registration doesn't fill.
  size_t from = signature.find('&') + 2;
  return WithDots(std::string(signature.substr(from, signature.rfind("::StaticType") - from)));
}
