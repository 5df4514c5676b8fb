/*
 * Turns a type and a path into one shared object. KindOf picks by the type where to look and how
 * to read, FindFile finds the file, and Find keeps what was read in Loaded(), so that a later
 * search for the same path gives the same object. Reading one file may call Find again for others,
 * and BeingRead stops such a chain when it comes back to one that is still being read.
 */
#include "runtime/content/Content.h"

#include <filesystem>
#include <unordered_map>

#include "runtime/Log.h"
#include "runtime/content/NameCheck.h"
#include "runtime/content/Reader.h"

namespace fs = std::filesystem;

namespace {
constexpr const char* templateFolder = "Prefabs";

fs::path& FolderNow() {
  static fs::path folder = GRINDLE_CONTENT;
  return folder;
}
std::vector<Content::Kind>& Kinds() {
  static std::vector<Content::Kind> kinds;
  return kinds;
}
// By the name of the kind's class and the path.
std::unordered_map<std::string, Object*>& Loaded() {
  static std::unordered_map<std::string, Object*> loaded;
  return loaded;
}

std::map<std::string, fs::path>& Mounted() {
  static std::map<std::string, fs::path> mounted;
  return mounted;
}

// One object for the whole run, since Find knows templates by its address.
const Content::Kind& TemplateKind() {
  static const Content::Kind kind{&SceneObject::StaticType(), templateFolder, {".json"}, nullptr};
  return kind;
}

const Content::Kind& KindOf(const Type& type) {
  // A component, too, is looked for in a template.
  if (!type.Is(Asset::StaticType())) return TemplateKind();
  // The first kind that fits wins, so the order of AddKind counts when one kind's class derives
  // from another's. An asset that fits none is a record, a .json file anywhere below content/.
  for (const Content::Kind& kind : Kinds())
    if (type.Is(*kind.type)) return kind;
  static const Content::Kind record{&Asset::StaticType(), "", {".json"}, nullptr};
  return record;
}

// "Prefabs/Units/Catapult" and "Units/Catapult" both become the second, so that they share one key
// in Loaded().
std::string WithoutFolder(std::string path, const std::string& folder) {
  if (!folder.empty() && path.starts_with(folder + "/")) path.erase(0, folder.size() + 1);
  return path;
}

bool ReadsAsNumber(char letter) { return letter >= '0' && letter <= '9'; }

// "Day2" comes before "Day10".
bool NaturalLess(const std::string& a, const std::string& b) {
  size_t i = 0, j = 0;
  while (i < a.size() && j < b.size()) {
    if (ReadsAsNumber(a[i]) && ReadsAsNumber(b[j])) {
      size_t iEnd = i, jEnd = j;
      while (iEnd < a.size() && ReadsAsNumber(a[iEnd])) iEnd++;
      while (jEnd < b.size() && ReadsAsNumber(b[jEnd])) jEnd++;
      // For "Day2" and "Day10" both runs begin at 3, and 2 < 10 decides, where comparing letters
      // would put '1' before '2'. Equal values, such as 02 and 2, go on behind their digits.
      long first = std::stol(a.substr(i, iEnd - i)), second = std::stol(b.substr(j, jEnd - j));
      if (first != second) return first < second;
      i = iEnd;
      j = jEnd;
    } else if (a[i] != b[j]) {
      return a[i] < b[j];
    } else {
      i++;
      j++;
    }
  }
  return a.size() - i < b.size() - j;
}

struct Found {
  fs::path file;
  std::string part;
};

// "Units/Catapult/Arm" is the file Units/Catapult/Arm, or the part Arm of the file Units/Catapult.
std::optional<Found> FindFile(const Content::Kind& kind, const std::string& path) {
  std::string name = path, part;
  while (!name.empty()) {
    for (const std::string& ending : kind.endings)
      if (fs::path file = Content::FileOf(kind.folder, name + ending); fs::is_regular_file(file))
        return Found{file, part};
    // Only a kind with parts may give up the end of the path. When "Units/Catapult/Arm" is no
    // file, name becomes "Units/Catapult" and part "Arm"; one round later they would be "Units"
    // and "Catapult/Arm".
    size_t slash = name.find_last_of('/');
    if (!kind.parts || slash == std::string::npos) return std::nullopt;
    part = part.empty() ? name.substr(slash + 1) : name.substr(slash + 1) + "/" + part;
    name.erase(slash);
  }
  return std::nullopt;
}

std::string RelativeName(const fs::path& file, const fs::path& folder) {
  fs::path relative = file.lexically_relative(folder);
  return relative.replace_extension().generic_string();
}

// A file with parts is listed by its parts alone, not by its own name; one whose parts function
// returns none counts as a single thing.
void AddNames(const Content::Kind& kind, const fs::path& file, std::vector<std::string>& names) {
  std::string name = RelativeName(file, Content::Folder() / kind.folder);
  std::vector<std::string> parts = kind.parts ? kind.parts(file) : std::vector<std::string>();
  if (parts.empty()) names.push_back(name);
  for (const std::string& part : parts) names.push_back(name + "/" + part);
}

// Looks only where they can be: at the file that the start names or lies in, and into the folder of that name.
std::vector<std::string> AllPaths(const Content::Kind& kind, const std::string& start = "") {
  std::vector<std::string> names;
  if (std::optional<Found> found = FindFile(kind, start)) AddNames(kind, found->file, names);
  // AddNames gives all parts of the file that holds the start. For "Units/Catapult/Arm" this keeps
  // Arm and what is below it, and the slash in the test drops "Arm2".
  std::erase_if(names, [&](const std::string& name) { return name != start && !name.starts_with(start + "/"); });
  fs::path folder = Content::Folder() / kind.folder / start;
  if (fs::is_directory(folder))
    for (const fs::directory_entry& entry : fs::recursive_directory_iterator(folder))
      if (entry.is_regular_file() && std::ranges::count(kind.endings, entry.path().extension().string()))
        AddNames(kind, entry.path(), names);
  std::sort(names.begin(), names.end(), NaturalLess);
  return names;
}

// Files that need each other would be read without end.
class BeingRead {
 public:
  explicit BeingRead(const std::string& key) {
    if (std::find(keys.begin(), keys.end(), key) != keys.end())
      throw ContentError("'" + key.substr(key.find(':') + 1) + "' needs itself");
    // Added only after the test: when the constructor throws, no destructor runs, and the list
    // must be as it was before.
    keys.push_back(key);
  }
  ~BeingRead() { keys.pop_back(); }

 private:
  static inline std::vector<std::string> keys;
};
}  // namespace

const Type& Asset::StaticType() {
  static const Type& type = [&]() -> const Type& {
    Type asset;
    asset.name = "Asset";
    asset.cast = [](Object* object) -> void* { return dynamic_cast<Asset*>(object); };
    return Type::Register(std::move(asset));
  }();
  return type;
}

const fs::path& Content::Folder() { return FolderNow(); }
// Keys in Loaded() don't contain the folder, so without the clearing a path would still give the
// object from the old one. Mounts and kinds stay.
void Content::SetFolder(const fs::path& folder) {
  FolderNow() = folder;
  Loaded().clear();
  ContentReader::InnerRecords().clear();  // they refer to what was loaded
}

fs::path Content::FileOf(const std::string& kindFolder, const std::string& name) {
  auto mounted = Mounted().find(name);
  return mounted != Mounted().end() ? mounted->second : Folder() / kindFolder / name;
}

void Content::Mount(const std::string& name, const fs::path& file) { Mounted()[name] = file; }

void Content::Unmount(const std::string& start) {
  std::erase_if(Mounted(), [&](const auto& entry) { return entry.first.starts_with(start); });
  std::erase_if(Loaded(), [&](const auto& entry) {
    auto* asset = dynamic_cast<Asset*>(entry.second);
    if (!asset || !asset->Path().starts_with(start)) return false;
    asset->ReleaseData();
    return true;
  });
}

std::string Content::KnownEnding(const std::string& name) {
  for (const Kind& kind : Kinds())
    for (const std::string& ending : kind.endings)
      if (name.ends_with(ending)) return ending;
  return name.ends_with(".json") ? ".json" : "";
}

// Returns a value so that a static's initialiser can make the call. The vector may move its kinds
// when it grows, so hold no reference from KindOf over it.
bool Content::AddKind(Kind kind) {
  Kinds().push_back(std::move(kind));
  return true;
}

Ref<SceneObject> Content::LoadTemplate(const std::string& path) { return Load<SceneObject>(path); }

// Gives null when there is no file, and throws when one is there but can't be read. For a
// component's type the result is the whole template, which the caller casts.
Object* Content::Find(const Type& type, const std::string& path) {
  const Kind& kind = KindOf(type);
  std::string name = WithoutFolder(path, kind.folder);
  std::string key = kind.type->name + ":" + name;
  auto known = Loaded().find(key);
  if (known != Loaded().end()) return known->second;

  std::optional<Found> found = FindFile(kind, name);
  if (!found) return nullptr;
  BeingRead guard(key);
  ContentReader reader(found->file.lexically_relative(Folder()).generic_string());
  if (&kind == &TemplateKind()) return Loaded()[key] = reader.ReadTemplate(ContentReader::Parse(found->file));
  Asset* asset = kind.read ? kind.read(found->file, found->part) : reader.ReadRecord(ContentReader::Parse(found->file));
  asset->path = name;
  asset->OnLoaded();  // may still find a fault
  // Entered last, so that a throw while reading or in OnLoaded leaves nothing half made to be
  // found.
  return Loaded()[key] = asset;
}

std::string Content::PathOfTemplate(const SceneObject& object) {
  for (const auto& [key, loaded] : Loaded())
    if (loaded == &object) return key.substr(key.find(':') + 1);
  return "";
}

std::string Content::NearestPath(const Type& type, const std::string& path) {
  const Kind& kind = KindOf(type);
  return Nearest(WithoutFolder(path, kind.folder), AllPaths(kind));
}

Object* Content::FindLogged(const Type& type, const std::string& path) {
  Object* found = nullptr;
  Guarded("content", [&] { found = Find(type, path); });
  return found;
}

// The path is taken as it is, while Find takes the kind's folder off, so it must come without that
// folder to be found. An earlier asset under the same key is replaced.
void Content::Adopt(Asset& asset, const std::string& path) {
  asset.path = path;
  Loaded()[KindOf(asset.GetType()).type->name + ":" + path] = &asset;
}

Asset* Content::CopyOf(Asset& record) {
  auto* copy = static_cast<Asset*>(record.GetType().make());
  record.GetType().CopyFields(record, *copy);
  copy->path = record.path;
  return copy;
}

void Content::ReleaseUnused() {
  for (auto& [key, object] : Loaded())
    if (auto* asset = dynamic_cast<Asset*>(object)) asset->ReleaseData();
}

std::vector<std::string> Content::PathsBelow(const Type& type, const std::string& path) {
  const Kind& kind = KindOf(type);
  return AllPaths(kind, WithoutFolder(path, kind.folder));
}

std::vector<SceneObject*> Content::ReadScene(const std::string& name) {
  fs::path file = Folder() / "Scenes" / (name + ".json");
  if (!fs::is_regular_file(file)) throw ContentError("there is no scene '" + name + "'");
  return ContentReader("Scenes/" + name + ".json").ReadScene(ContentReader::Parse(file));
}

std::vector<std::string> Content::CheckAll() {
  std::vector<std::string> faults;
  auto check = [&](const auto& read) {
    try {
      read();
    } catch (const std::exception& exception) {
      // Whoever needs a broken file tells of it again.
      std::string fault = exception.what(), cause = fault.substr(0, fault.find('\n'));
      // A fault's first line is the cause, and the rest says who needed the file. When a broken
      // file is met again by way of another, that line is the same, and only the first message
      // stays.
      if (std::ranges::none_of(faults, [&](const std::string& known) { return known.starts_with(cause); }))
        faults.push_back(fault);
    }
  };
  for (const std::string& path : AllPaths(TemplateKind()))
    check([&] { CheckNames(*Find(SceneObject::StaticType(), path), "Prefabs/" + path + ".json", faults); });
  for (const Kind& kind : Kinds())
    for (const std::string& path : AllPaths(kind)) check([&] { Find(*kind.type, path); });
  // Made for AllPaths alone, which doesn't use the type; KindOf doesn't know this kind.
  const Kind scenes{nullptr, "Scenes", {".json"}, nullptr};
  for (const std::string& path : AllPaths(scenes))
    check([&] {
      for (SceneObject* top : ReadScene(path)) CheckNames(*top, "Scenes/" + path + ".json", faults);
    });
  // Records stand everywhere else, and say themselves that they are one.
  for (const std::string& path : AllPaths(KindOf(Asset::StaticType()))) {
    // The folder of records is content/ itself, so the list holds scenes and templates as well,
    // which have been read above.
    if (path.starts_with("Scenes/") || path.starts_with(std::string(templateFolder) + "/")) continue;
    check([&] {
      // Parsed here first, since a JSON file without a "type" is no record, and ReadRecord would
      // call that a fault.
      auto json = ContentReader::Parse(Folder() / (path + ".json"));
      if (json.is_object() && json.contains("type"))
        CheckNames(*Find(Asset::StaticType(), path), path + ".json", faults);
    });
  }
  return faults;
}
