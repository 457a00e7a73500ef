/*
 * Builds node trees from template text, or from a class alone when it roots a template without a
 * file. Blocks are put in place of the lines that name them, nodes are made from the top down, and
 * their values are set from the bottom up. Once the tree stands, positions are worked out, marked
 * fields are filled from nodes of the same name, and references written by name are resolved. The
 * finished tree is kept as an original that is copied for use. `Start` connects all this to
 * `Resources`, which comes back here when a value names another template.
 */
#include "engine/assets/Template.h"

#include "engine/assets/Resources.h"
#include "engine/assets/TemplateText.h"
#include "engine/base/Log.h"
#include "engine/base/Number.h"
#include "engine/base/Text.h"
#include "engine/draw/Screen.h"
#include "engine/reflect/Tables.h"
#include "engine/storage/Files.h"
#include "engine/ui/Anchor.h"
#include "engine/ui/ClipPanel.h"
#include "engine/ui/Listener.h"
#include "engine/ui/TouchArea.h"
#include "engine/ui/Widget.h"

#include <algorithm>
#include <array>
#include <map>
#include <set>

namespace {
// While these are empty, a text that begins with "@" is set like an ordinary value.
std::string textComponent, textField;

using Values = std::vector<std::pair<std::string, std::string>>;

/// The first template that a class roots; empty when it roots none.
std::string RootOf(const Type& type) {
    return type.Table() && !type.Table()->templates.empty() ? type.Table()->templates[0].path : "";
}

bool IsComponent(const Type* type) { return type && type->Is(TypeOf<Component>()); }

/// A template that names a missing picture is shown without it.
struct MissingAsset : TemplateError {
    using TemplateError::TemplateError;
};

/// What a template file writes for a method's parameter.
Value FromText(const std::string& type, const std::string& text) {
    // The argument serves to pick the type to parse; its value is overwritten.
    auto parsed = [&]<class T>(T field) -> Value {
        if (!detail::ParseText(text, field)) throw TemplateError("\"" + text + "\" is no " + type);
        return Value(field);
    };
    if (type == "bool") return parsed(false);
    if (type == "int") return parsed(0);
    if (type == "int64") return parsed(int64_t());
    if (type == "float") return parsed(0.0f);
    if (type == "double") return parsed(0.0);
    if (type == "string") return Value(text);
    if (type == "Vector2") return parsed(Vector2());
    if (type == "Vector3") return parsed(Vector3());
    if (type == "Color") return parsed(Color());
    if (type == "Region") return parsed(Region());
    // Whatever stands between the brackets, the text is taken as the path of an asset.
    if (type.rfind("Ref<", 0) == 0) {  // an asset
        Ref<Asset> asset = Resources::Find(text);
        if (!asset) throw MissingAsset("there is no \"" + text + "\"");
        return Value(asset);
    }
    // What is left must be a type with named constants. Types are registered with dots, so
    // "Outer::Kind" is looked up as "Outer.Kind", and the constant is handed on as an int.
    std::string name = type;
    for (size_t at; (at = name.find("::")) != std::string::npos;) name.replace(at, 2, ".");
    int64_t number;
    if (const Type* constants = Type::Find(name); constants && detail::ParseConstant(text, *constants, number))
        return Value(static_cast<int>(number));
    throw TemplateError("\"" + text + "\" is no " + type);
}

/// "width" means the property `Width` as well as the field `width`.
std::string Capital(std::string name) {
    // Changes an ASCII letter at the front and nothing else: "width" becomes "Width", and "Width"
    // stays.
    if (!name.empty() && name[0] >= 'a' && name[0] <= 'z') name[0] -= 'a' - 'A';
    return name;
}

// Declared ahead because `Builder` needs it for scenes, while the class that derives layouts comes
// after it.
TemplateLine DerivedRoot(const std::string& path);

// Makes one tree. `BuildNode` collects placings and references on its way down, and `Build` works
// them off when the whole tree is there.
class Builder {
public:
    explicit Builder(std::string path) : path_(std::move(path)) {}

    Ref<Node> Build(const TemplateLine& line) {
        Ref<Node> root = BuildNode(line, nullptr, "");
        // The order matters from here on. Sizes and positions need the finished tree, and filling
        // looks into `references_` to leave alone what the template wrote itself. Names are
        // resolved last, when every node they may mean exists.
        Arrange();
        for (const Ref<Component>& component : *root->GetBelow<Component>()) FillChildren(*component);
        for (const Reference& reference : references_) Resolve(*root, reference);
        return root;
    }

private:
    // A field that names a node or component. The text is kept because that node may come further
    // down in the template.
    struct Reference {
        Ref<Component> component;
        const Field* field;
        std::string name;
        int line;
    };

    struct Placing {
        Ref<Node> node;
        int corner;  // a `Pivot`, or -1 for one that fills its parent
        // The margins in the order left, top, right, bottom; used when the node fills its parent.
        std::array<float, 4> free;
        bool belowNotch;
    };

    [[noreturn]] void Fail(int line, const std::string& what) const {
        throw TemplateError(path_ + ", line " + std::to_string(line) + ": " + what);
    }

    /// A block or another template in place of the line's first component. A scene may name one that has no file.
    std::optional<TemplateLine> FindBlock(const TemplateLine& line, const std::string& kind, Values& values) {
        // A file in "blocks/" comes first, then the template that the class roots. An empty result
        // means that the kind is to be added as a plain component.
        std::string path = "blocks/" + kind;
        const Type* type = Type::Find(kind);
        // Most kinds are plain classes, for which the file system need not be asked.
        const TemplateText* text = !type || Files::IsListed(Resources::Folder(), path + ".ui") ? TextOf(path) : nullptr;
        std::string rooted = type ? RootOf(*type) : "";
        if (!text && !rooted.empty()) {
            path = rooted;
            // A template usually has the class it belongs to on its own root. Without this test it
            // would be put into itself without end.
            if (Text::Lower(path) == Text::Lower(path_)) return std::nullopt;
            text = TextOf(path);
            // Only a line without children gets a layout derived from its class; a scene that
            // writes the children out keeps them.
            if (!text && line.children.empty() && path_.rfind("scenes/", 0) == 0) return DerivedRoot(path);
        }
        if (!text || Text::Lower(path) == Text::Lower(path_)) return std::nullopt;
        // `values` may be changed by this call. `BuildNode` passes what it then holds on to
        // `WithBlock`.
        return text->Fill(values);
    }

    /// Read once, however many lines use it. None without a file.
    const TemplateText* TextOf(const std::string& path) {
        auto known = texts_.find(path);
        if (known == texts_.end()) {
            auto file = Files::FindIgnoringCase(Resources::Folder(), path + ".ui");
            auto bytes = file ? Files::Read(*file) : std::nullopt;
            // A missing file is remembered as an empty entry, so the file system is asked once for
            // each path.
            known = texts_.emplace(path, bytes ? std::optional(TemplateText::Read(*bytes, path)) : std::nullopt).first;
        }
        // Entries of a map stay where they are when others are added, so the pointer holds while
        // further blocks are read.
        return known->second ? &*known->second : nullptr;
    }

    Ref<Node> BuildNode(const TemplateLine& line, const Ref<Node>& parent, const std::string& insideBlock) {
        // Counts nested lines and replaced blocks alike, so a hundred levels is the limit for both
        // together. Each way out that does not throw has to count down again.
        if (++depth_ > 100) Fail(line.number, "blocks contain each other");
        auto part =
            std::find_if(line.parts.begin(), line.parts.end(), [](const auto& one) { return !one.kind.empty(); });
        // Only the first part with a kind can stand for a block. When the line came out of the
        // block of that very kind, it is built as a component; looking the block up again would
        // not end.
        if (part != line.parts.end() && part->kind != insideBlock) {
            Values rest = part->values;
            if (std::optional<TemplateLine> root = FindBlock(line, part->kind, rest)) {
                auto place = static_cast<size_t>(part - line.parts.begin());
                Ref<Node> node = BuildNode(line.WithBlock(place, std::move(*root), rest), parent, part->kind);
                --depth_;
                return node;
            }
        }

        Ref<Node> node = New<Node>(line.name);
        if (parent) node->Parent(parent);
        for (const TemplateLine::Part& part : line.parts) {
            Ref<Component> component;
            if (!part.kind.empty()) {
                const Type* type = Type::Find(part.kind);
                if (!IsComponent(type)) {
                    if (path_.rfind("scenes/", 0) != 0)
                        Fail(line.number, "there is no component or block " + part.kind);
                    // The rest of a scene serves without it.
                    Log::Error(path_ + ": there is no " + part.kind);
                    // The values of the part are left out with it; on the other components of the
                    // node they could end the build as unknown names.
                    continue;
                }
                component = node->Add(*type);
            }
            // Values wait until the node has its components, since one part may set something that
            // belongs to a component of a later part.
            for (const auto& [name, value] : part.values) later_.push_back({node, component, name, value, line.number});
        }
        // Children first: a value may speak of them.
        std::vector<Setting> own = std::move(later_);
        later_.clear();
        for (const TemplateLine& child : line.children) BuildNode(child, node, "");
        for (const Setting& setting : own) Set(setting);
        --depth_;
        return node;
    }

    struct Setting {
        Ref<Node> node;
        Ref<Component> component;
        std::string name, value;
        int line;
    };

    void Set(const Setting& setting) {
        // Copies the setting, because a path in the name redirects the node, the component and the
        // name below.
        auto [node, component, name, value, line] = setting;
        if (size_t slash = name.rfind('/'); slash != std::string::npos) {
            std::string below = name.substr(0, slash);
            // "title/text" looks for a node "title" with `FindBelow`, while "box/title/text" takes
            // "box/title" as a path for `Find`. The part after the last slash is what gets set.
            node = below.find('/') == std::string::npos ? node->FindBelow(below) : node->Find(below);
            if (!node) Fail(line, "there is no node " + below);
            component = nullptr;
            name = name.substr(slash + 1);
        }
        try {
            // A tween has a "from" of its own.
            bool ownStart = component && name == "from" && component->GetType().FindField(name);
            // The node's own properties come first, then the component that the value was written
            // for, then the others on the node in their order. The first that knows the name takes
            // the value.
            if (!ownStart && SetNode(*node, name, value)) return;
            if (component && SetMember(*component, name, value, line)) return;
            for (const Ref<Component>& other : node->Components())
                if (other != component && SetMember(*other, name, value, line)) return;
        } catch (const MissingAsset& missing) {
            // Caught ahead of the general case, which would end the build. This one value is left
            // out and the rest of the template goes on.
            return Log::Warning(path_ + ", line " + std::to_string(line) + ": " + missing.what());
        } catch (const std::exception& error) {
            // Whatever a parser or a setter throws is passed on with the path and the line in
            // front.
            Fail(line, name + ": " + error.what());
        }
        Fail(line, "nothing on " + node->Name() + " has a " + name);
    }

    // False means that the name is none of the node's own and the components are to be asked. A
    // known name with an unusable value throws instead.
    bool SetNode(Node& node, const std::string& name, const std::string& value) {
        if (name == "at") node.Position(FromText("Vector3", value).Get<Vector3>());
        else if (name == "scale") {
            Vector3 scale(1, 1, 1);
            float both;
            // One number scales width and height and leaves the third axis at 1: "0.5" gives 0.5,
            // 0.5, 1.
            if (detail::ParseText(value, both)) scale = {both, both, 1};
            else if (!detail::ParseText(value, scale)) throw TemplateError("\"" + value + "\" is no scale");
            node.Scale(scale);
        } else if (name == "rotation") node.Rotation(FromText("float", value).Get<float>());
        else if (name == "active") node.Active(FromText("bool", value).Get<bool>());
        else if (name == "layer") node.Layer(FromText("int", value).Get<int>());
        else if (name == "touch") {
            const bool touchable = FromText("bool", value).Get<bool>();
            // "no" does not create an area; it switches off one that is there.
            if (touchable) AddTouchArea(node);
            if (Ref<TouchArea> area = node.Get<TouchArea>()) area->Enabled(touchable);
        } else if (name == "click") Bind(node, value);
        else if (name == "size") Resize(node, FromText("Vector2", value).Get<Vector3>().Flat());
        else if (name == "hold") Hold(*node.GetOrAdd<Anchor>(), value);
        else if (name == "from") {
            // "notch" and "notchRight" are the upper end and its corner where a notch leaves them free.
            const bool notch = value.starts_with("notch");
            // Cutting off the five letters of "notch" turns "notchRight" into "TopRight" and
            // "notch" alone into "Top".
            const std::string corner = notch ? "Top" + value.substr(5) : Capital(value);
            Place(node, FromText("Pivot", corner).Get<int>(), {}, notch);
        } else if (name == "margin") {
            std::array<float, 4> free;  // left, top, right, bottom
            Vector2 sides;
            Region all;
            // One number counts for the four sides. Of two, the first is left and right, the
            // second top and bottom. Four are left, top, right, bottom, with the region's fields
            // serving merely as places to parse into.
            if (detail::ParseText(value, free[0])) free.fill(free[0]);
            else if (detail::ParseText(value, sides)) free = {sides.x, sides.y, sides.x, sides.y};
            else if (detail::ParseText(value, all)) free = {all.x, all.y, all.width, all.height};
            else throw TemplateError("\"" + value + "\" is no margin");
            Place(node, -1, free);
        } else return false;
        return true;
    }

    static void Hold(Anchor& anchor, const std::string& value) {
        // The first number goes to the lower end and the second to the upper. "both" gives 0 and
        // 1, the pair that `MakeFollow` uses for a node that fills its parent.
        static const std::map<std::string, Vector2> names = {
            {"top", {1, 1}}, {"middle", {0.5f, 0.5f}}, {"bottom", {0, 0}}, {"both", {0, 1}}};
        Vector2 places;
        float both;
        if (auto named = names.find(value); named != names.end()) places = named->second;
        else if (detail::ParseText(value, both)) places = {both, both};
        else if (!detail::ParseText(value, places)) throw TemplateError("nothing can hold to \"" + value + "\"");
        anchor.lower = places.x;
        anchor.upper = places.y;
    }

    /// What a template sets on a block's node replaces what the block itself says.
    void Place(Node& node, int corner, const std::array<float, 4>& free, bool belowNotch = false) {
        // Keeps one placing for each node. A block's settings are applied before those of the line
        // that uses it only if they come earlier in the merged line, so the last one set wins.
        std::erase_if(placings_, [&](const auto& earlier) { return earlier.node.Get() == &node; });
        placings_.push_back({&node, corner, free, belowNotch});
    }

    /// The rectangle of a widget or a window; none for a group, whose children count in the screen.
    static std::optional<Region> RectangleOf(const Ref<Node>& node) {
        // A widget decides before a panel does, and a panel counts only while it clips. No node at
        // all gives none, which the callers take for the screen.
        if (Ref<Widget> widget = node ? node->Get<Widget>() : nullptr) return widget->Covers();
        Ref<ClipPanel> panel = node ? node->Get<ClipPanel>() : nullptr;
        return panel && panel->Clipping() ? std::optional(panel->BaseClipRegion()) : std::nullopt;
    }

    /// Parents first: their sizes may follow from those above.
    void Arrange() {
        auto depth = [](const Placing& placing) {
            int count = 0;
            for (Ref<Node> above = placing.node; above; above = above->Parent()) ++count;
            return count;
        };
        // A node that fills its parent is resized here, and its children measure themselves
        // against the new size. Sorting is stable, so nodes of one depth keep the order in which
        // they were placed.
        std::stable_sort(placings_.begin(), placings_.end(),
                         [&](const Placing& a, const Placing& b) { return depth(a) < depth(b); });
        for (const Placing& placing : placings_) {
            const auto& [node, corner, free, belowNotch] = placing;
            const std::optional<Region> around = RectangleOf(node->Parent());
            // What follows the room below the notch is placed for the design, and moves when it is made.
            const bool wholeScreen = !around && !belowNotch && !node->Get<Anchor>();
            // A node without a rectangle around it, an anchor or a place below the notch is laid
            // out for the height the screen has now; the others start from the design height.
            const float height = wholeScreen ? Screen::ActiveHeight() : Screen::DesignHeight;
            const Region room = around.value_or(Region{0, 0, Screen::DesignWidth, height});
            // A region is given by its middle, so the offsets below go from there by half the
            // width and half the height.
            Vector2 place{room.x, room.y};
            if (corner < 0) {
                // In a room 400 wide, margins of 20 left and 40 right leave 340 and move the
                // middle by (20 - 40) / 2 = -10. Upwards is positive, so vertically the top margin
                // is taken from the bottom one.
                Resize(*node, {room.width - free[0] - free[2], room.height - free[1] - free[3]});
                place = place + Vector2{(free[0] - free[2]) / 2, (free[3] - free[1]) / 2};
                // Puts the middle of the widget's rectangle in place, which need not be the point
                // where the node is.
                if (Ref<Widget> widget = node->Get<Widget>()) place = place - widget->Middle();
            } else {
                // The nine places count row by row from the upper left. Number 5 is column 5 % 3 -
                // 1 = 1 and row 1 - 5 / 3 = 0: half the width to the right, at middle height.
                place = place + Vector2{(corner % 3 - 1) * room.width / 2, (1 - corner / 3) * room.height / 2};
            }
            // Added to what "at" has set, which thereby becomes an offset from the corner or the
            // middle.
            node->Position(node->Position() + Vector3(place));
            MakeFollow(placing, wholeScreen);
        }
    }

    /// The node keeps its place when the screen gets longer, or when what it stands in grows.
    static void MakeFollow(const Placing& placing, bool wholeScreen) {
        Ref<Node> parent = placing.node->Parent();
        const bool onScreen = !RectangleOf(parent);
        Ref<Anchor> around = onScreen ? nullptr : parent->Get<Anchor>(), anchor = placing.node->Get<Anchor>();
        // Inside a rectangle that does not grow, the place just worked out stays right and nothing
        // has to follow.
        if (!onScreen && !(around && around->Grows())) return;
        // An anchor from the template keeps the ends that were set with "hold".
        if (!anchor) {
            anchor = placing.node->Add<Anchor>();
            anchor->wholeScreen = wholeScreen;
            // The rows 0, 1 and 2 become 1, 0.5 and 0; the division by 3 has to stay a whole one
            // for that. Equal ends make the node move, while 0 and 1 for a filling node make it
            // grow.
            anchor->upper = placing.corner < 0 ? 1 : 1 - static_cast<float>(placing.corner / 3) / 2;
            anchor->lower = placing.corner < 0 ? 0 : anchor->upper;
        }
        // Half of what the screen has beyond the design, as it is shared by top and bottom: 160
        // more would give 80 at either end.
        const float longer = (Screen::ActiveHeight() - Screen::DesignHeight) / 2;
        if (around) anchor->StandsIn(around->Grown());
        else if (wholeScreen) anchor->StandsIn({longer, longer});
    }

    static void Resize(Node& node, Vector2 size) {
        for (const Ref<Component>& component : node.Components()) {
            if (Ref<Widget> widget = Cast<Widget>(component))
                widget->Size(Number::ToInt(size.x), Number::ToInt(size.y));
            if (Ref<ClipPanel> panel = Cast<ClipPanel>(component)) {
                // The middle of the clipped region is kept, and its width and height alone change.
                Region region = panel->BaseClipRegion();
                panel->BaseClipRegion({region.x, region.y, size.x, size.y});
            }
            if (Ref<TouchArea> area = Cast<TouchArea>(component)) area->SetArea({0, 0, size.x, size.y});
        }
    }

    static void AddTouchArea(Node& node) {
        Ref<TouchArea> area = node.GetOrAdd<TouchArea>();
        // Without a widget there is no rectangle to take over, and the area stays as it is.
        if (Ref<Widget> widget = node.Get<Widget>()) {
            Vector2 middle = widget->Middle();
            area->SetArea(
                {middle.x, middle.y, static_cast<float>(widget->Width()), static_cast<float>(widget->Height())});
            widget->ResizesTouchArea(true);
        }
    }

    /// "BtnClick" of the nearest class above that has it, or "ShopPanel.BtnClick".
    void Bind(Node& node, const std::string& value) {
        AddTouchArea(node);
        Ref<Listener> listener = node.GetOrAdd<Listener>();
        size_t dot = value.find('.');
        // "ShopPanel.BtnClick" gives the class "ShopPanel" and the method "BtnClick". Without a
        // dot the class stays empty, and the method alone decides.
        listener->boundMethod = dot == std::string::npos ? value : value.substr(dot + 1);
        std::string className = dot == std::string::npos ? "" : value.substr(0, dot);
        // Starts at the node itself and goes up to the root. The components above are there
        // already, because `BuildNode` adds them before it goes on to the children.
        for (Ref<Node> above(&node); above; above = above->Parent())
            for (const Ref<Component>& component : above->Components())
                if ((className.empty() || component->GetType().Name() == className) &&
                    component->GetType().FindMethod(listener->boundMethod)) {
                    listener->boundTarget = component;
                    return;
                }
        throw TemplateError("nobody above has a method " + value);
    }

    // Tries a field, then a method "Set" with the name, then a method of the name itself. False
    // lets `Set` go on to the next component.
    bool SetMember(Component& component, const std::string& name, const std::string& value, int line) {
        const Type& type = component.GetType();
        // "@title" adds the component that shows texts by key to the node, and writes "title" into
        // its field in place of calling `SetText`.
        if (name == "text" && value.rfind('@', 0) == 0 && type.FindMethod("SetText", 1) && !textComponent.empty()) {
            const Type* shows = Type::Find(textComponent);
            Ref<Component> text = component.GetNode()->Add(*shows);
            return SetMember(*text, textField, value.substr(1), line);
        }
        if (const Field* field = type.FindField(name)) {
            // Plain values are done here. Where the text does not parse, it may still be the path
            // of an asset or the name of a node.
            if (field->kind->parse(field->In(component), value)) return true;
            const Type* target = field->kind->target;
            if (target && target->Is(TypeOf<Asset>())) {
                Value assets;
                if (field->links == Field::Links::PlainList) {
                    Ref<List<Value>> all = New<List<Value>>();
                    // Paths are separated by commas. One that is missing throws before anything is
                    // written, so the field then keeps what it had.
                    for (const std::string& path : Text::Split(value, ",")) all->Add(FromText("Ref<Asset>", path));
                    assets = all;
                } else {
                    assets = FromText("Ref<Asset>", value);
                }
                field->kind->write(field->In(component), assets);
                return true;
            }
            if (field->links != Field::Links::One && field->links != Field::Links::List)
                throw TemplateError("\"" + value + "\" does not fit");
            // Resolved by `Resolve` when the tree is complete; until then the field keeps its
            // value.
            references_.push_back({Ref<Component>(&component), field, value, line});
            return true;
        }
        std::string property = Capital(name);
        const Method* setter = type.FindMethod("Set" + property, 1);
        if (!setter) setter = type.FindMethod(property, 1);
        if (!setter) return false;
        Value argument = FromText(setter->parameters, value);
        setter->Invoke(&component, {&argument, 1});
        // Works because the children are built before this value is set, so their parts are there
        // with depths of their own.
        if (property == "Depth" && type.Is(TypeOf<Drawable>())) LiftParts(*component.GetNode(), argument.Get<int>());
        return true;
    }

    /// A button that is brought forward must not hide its own caption.
    static void LiftParts(const Node& node, int depth) {
        // Begins at the children, as the node's own part has its depth already. A caption at 1 on
        // a button brought to 10 ends up at 11.
        for (int i = 0; i < node.ChildCount(); ++i)
            for (const Ref<Drawable>& part : *node.Child(i)->GetBelow<Drawable>()) part->Depth(part->Depth() + depth);
    }

    /// A node as what a field of that class holds; none when the node has no such component.
    static Value As(const Ref<Node>& node, const Type& wanted) {
        // A field for nodes takes the node itself. For a component the tree is searched level by
        // level from the node down, and the highest one that fits is taken.
        if (wanted.Is(TypeOf<Node>())) return node;
        std::vector<Ref<Node>> waiting{node};
        for (size_t i = 0; i < waiting.size(); ++i) {
            // A reference of its own, not one into the list, since adding the children below can
            // move the list in memory.
            Ref<Node> at = waiting[i];
            for (const Ref<Component>& component : at->Components())
                if (component->GetType().Is(wanted)) return component;
            for (int c = 0; c < at->ChildCount(); ++c) waiting.push_back(at->Child(c));
        }
        return {};
    }

    /// The highest node of that name at or below `own`, else the same from its parent on, and so on up.
    static Ref<Node> Around(const Ref<Node>& own, std::string_view name) {
        // Widening the search step by step lets two panels have parts of the same name, with each
        // reference reaching the one in its own panel.
        for (Ref<Node> scope = own; scope; scope = scope->Parent()) {
            std::vector<Ref<Node>> waiting{scope};
            for (size_t i = 0; i < waiting.size(); ++i) {
                Ref<Node> node = waiting[i];
                if (node->Name() == name) return node;
                for (int place = 0; place < node->ChildCount(); ++place) waiting.push_back(node->Child(place));
            }
        }
        return nullptr;
    }

    void Resolve(Node& root, const Reference& reference) {
        auto find = [&](std::string_view name) {
            // The root's name means the root, even where a closer node is called the same.
            Ref<Node> node = name == root.Name() ? Ref<Node>(&root) : Around(reference.component->GetNode(), name);
            Value held = node ? As(node, *reference.field->kind->target) : Value();
            // A name that was written must be found, so this ends the build, whereas a marked
            // field without its node is only logged.
            if (held.IsNone())
                Fail(reference.line, std::string(reference.field->name) + ": there is no " +
                                         std::string(reference.field->kind->target->Name()) + " at " +
                                         std::string(name));
            return held;
        };
        void* place = reference.field->In(*reference.component);
        // For a single link the whole text is one name; commas separate names in lists only.
        if (reference.field->links == Field::Links::One)
            return reference.field->kind->write(place, find(reference.name));
        Ref<List<Value>> all = New<List<Value>>();
        for (std::string_view name : Text::SplitViews(reference.name, ",")) all->Add(find(name));
        reference.field->kind->write(place, all);
    }

    void FillChildren(Component& component) {
        // Goes up through the base classes, so inherited fields are filled as well.
        for (const Type* type = &component.GetType(); type && type->Table(); type = type->Base())
            for (const Field& field : type->Table()->fields)
                if (field.fill != Field::Fill::ByCode) FillChild(component, field);
    }

    void FillChild(Component& component, const Field& field) {
        // The template named something for this field itself. Searching here would be wasted and
        // might log a child as missing that nobody expects.
        for (const Reference& reference : references_)
            if (reference.component.Get() == &component && reference.field == &field) return;
        Ref<Node> own = component.GetNode();
        if (field.fill == Field::Fill::Children) {
            Ref<List<Value>> all = New<List<Value>>();
            Ref<Node> group = own->FindBelow(field.name);
            for (int i = 0; i < field.count; ++i) {
                // For a field "item" these are "item0", "item1" and so on. Where one is absent,
                // the child at that position in a node "item" serves.
                Ref<Node> child = own->FindBelow(field.name + std::to_string(i));
                if (!child && group && i < group->ChildCount()) child = group->Child(i);
                // A gap stays in the list as an empty value, so the list has `count` entries and
                // positions agree with the numbers in the names.
                all->Add(child ? As(child, *field.kind->target) : Value());
                if (all->Last().IsNone()) Missing(component, std::string(field.name) + std::to_string(i));
            }
            field.kind->write(field.In(component), all);
            return;
        }
        Ref<Node> child = Nearest(own, field.name);
        Value held = child ? As(child, *field.kind->target) : Value();
        // Only a field marked as `Child` is reported when nothing fits; the other kinds may stay
        // empty.
        if (!held.IsNone()) field.kind->write(field.In(component), held);
        else if (field.fill == Field::Fill::Child) Missing(component, field.name);
    }

    /// The highest node of that name. What hangs below a part that has such a field itself belongs to that part: a
    /// panel and the icon in it may both have a `txtName`.
    static Ref<Node> Nearest(const Ref<Node>& own, std::string_view name) {
        std::vector<Ref<Node>> waiting{own};
        for (size_t i = 0; i < waiting.size(); ++i) {
            Ref<Node> parent = waiting[i];
            for (int place = 0; place < parent->ChildCount(); ++place) {
                Ref<Node> child = parent->Child(place);
                if (child->Name() == name) return child;
                // The node itself can match, but the search does not go below it when it has a
                // marked field of that name.
                if (!Claims(*child, name)) waiting.push_back(child);
            }
        }
        // Nothing was found outside of such parts, so what lies inside them counts after all.
        return own->FindBelow(name);
    }

    static bool Claims(const Node& node, std::string_view name) {
        return std::any_of(node.Components().begin(), node.Components().end(), [&](const Ref<Component>& part) {
            const Field* field = part->GetType().FindField(name);
            return field && field->fill != Field::Fill::ByCode;
        });
    }

    void Missing(Component& component, const std::string& name) {
        Log::Warning(path_ + ": " + std::string(component.GetType().Name()) + " misses its " + name);
    }

    std::string path_;
    std::vector<Reference> references_;
    // Emptied by `BuildNode` before it goes down to the children, so it holds the settings of one
    // node at a time.
    std::vector<Setting> later_;
    std::vector<Placing> placings_;
    // How many calls of `BuildNode` are open.
    int depth_ = 0;
    // By path as written, without ".ui". An empty value stands for a path without a file.
    std::map<std::string, std::optional<TemplateText>> texts_;
};

// ---- templates from classes

struct Rooted {
    const Type* type;
    const RootedTemplate* root;
};

Rooted FindRooted(const std::string& path) {
    std::string wanted = Text::Lower(path);
    for (const Type* type : Type::All())
        for (const RootedTemplate& root : type->Table()->templates)
            if (Text::Lower(root.path) == wanted) return {type, &root};
    // `Template::Derive` takes the missing type as the sign that no class has this template.
    return {nullptr, nullptr};
}

/// The fields that the class sets in this template.
Values PresetsOf(const RootedTemplate& root) {
    Values presets;
    // "a=1 b=x=y" sets a to "1" and b to "x=y": spaces separate the presets, so no value can
    // contain one, and the first equals sign splits. Words without one are passed over.
    for (const std::string& word : Text::Split(root.presets, " "))
        if (size_t equals = word.find('='); equals != std::string::npos)
            presets.push_back({word.substr(0, equals), word.substr(equals + 1)});
    return presets;
}

/// They count in a written template too, unless it says otherwise.
void AddPresets(TemplateLine& line, const std::string& path) {
    // Looks at the parts of this one line, the root, and not at its children. A value written in
    // the template stays, as a preset is added only where its name is not set yet.
    for (TemplateLine::Part& part : line.parts) {
        const Type* type = Type::Find(part.kind);
        if (!type || !type->Table()) continue;
        for (const RootedTemplate& root : type->Table()->templates)
            if (Text::Lower(root.path) == Text::Lower(path))
                for (const auto& preset : PresetsOf(root))
                    if (std::none_of(part.values.begin(), part.values.end(),
                                     [&](const auto& value) { return value.first == preset.first; }))
                        part.values.push_back(preset);
    }
}

/// A plain layout: the marked fields in rows, buttons captioned by their names.
class Deriver {
public:
    TemplateLine Root(const Rooted& rooted, const std::string& path) {
        TemplateLine line;
        line.name = path.substr(path.rfind('/') + 1);
        line.parts = {{std::string(rooted.type->Name()), PresetsOf(*rooted.root)}};
        // Inserted in front, as is the panel after it, so the node gets the panel, then the
        // widget, then the class itself.
        line.parts.insert(line.parts.begin(), {"Widget", {{"size", "720x200"}}});
        if (rooted.type->FindStatic("OwnsClipPanel")) line.parts.insert(line.parts.begin(), {"ClipPanel", {}});
        AddFields(line, *rooted.type, 0);
        return line;
    }

private:
    void AddFields(TemplateLine& line, const Type& type, int depth) {
        // Goes on counting through the base classes, so their fields continue the same grid.
        int placed = 0;
        for (const Type* owner = &type; owner && owner->Table(); owner = owner->Base())
            for (const Field& field : owner->Table()->fields) {
                if (field.fill == Field::Fill::ByCode) continue;
                int count = field.fill == Field::Fill::Children ? field.count : 1;
                for (int i = 0; i < count; ++i) {
                    std::string name = field.name + (field.fill == Field::Fill::Children ? std::to_string(i) : "");
                    // A field that a base class has under the same name, or a numbered one that
                    // meets it, gets no second node.
                    if (std::any_of(line.children.begin(), line.children.end(),
                                    [&](const TemplateLine& child) { return child.name == name; }))
                        continue;
                    TemplateLine child = Child(name, *field.kind->target, depth);
                    // Four columns 170 apart, rows 60 apart from 560 down. The sixth child has
                    // `placed` 5, so 1 * 170 - 255 = -85 and 560 - 60 = 500. The empty kind makes
                    // `BuildNode` set the value without adding a component.
                    child.parts.push_back({"",
                                           {{"at", std::to_string(placed % 4 * 170 - 255) + "," +
                                                       std::to_string(560 - placed / 4 * 60)}}});
                    line.children.push_back(std::move(child));
                    ++placed;
                }
            }
    }

    TemplateLine Child(const std::string& name, const Type& target, int depth) {
        TemplateLine child;
        child.name = name;
        bool isButton = name.rfind("btn", 0) == 0 || name.rfind("Btn", 0) == 0;
        if (&target == &TypeOf<Node>()) {
            // A bare node says nothing about its content, so the name decides: a button gets its
            // own name as a caption.
            if (isButton) child.parts = {{"Label", {{"text", name}, {"touch", "yes"}}}};
            else child.parts = {{"Widget", {}}};
        } else if (&target == &TypeOf<Component>() || !target.Table() || !target.Table()->componentKind) {
            child.parts = {{"Widget", {}}};
        } else {
            child.parts = {{std::string(target.Name()), {}}};
            if (isButton) child.parts[0].values.push_back({"touch", "yes"});
            // The limit ends classes that contain themselves. A class with a template of its own
            // uses up two levels instead of one, so less is laid out below it.
            if (depth < 3 && RootOf(target).empty()) AddFields(child, target, depth + 1);
            else if (depth < 3) AddFields(child, target, depth + 2);
        }
        return child;
    }
};

// For paths that come from a class's own table, so that `FindRooted` has a class to find.
TemplateLine DerivedRoot(const std::string& path) { return Deriver().Root(FindRooted(path), path); }

/// Marks a template as being built. A field that names a template loads it, so one that is met again is a cycle.
class Building {
public:
    // Keeps a view of the text, which has to outlive this object. The same path with another text
    // is no cycle.
    Building(const std::string& path, std::string_view text) {
        std::pair<std::string, std::string_view> key{Text::Lower(path), text};
        // Throwing here leaves the list as it was, since the destructor does not run for an object
        // whose constructor failed.
        if (std::find(stack_.begin(), stack_.end(), key) != stack_.end())
            throw TemplateError(path + " names itself, directly or through other templates");
        stack_.push_back(std::move(key));
    }
    ~Building() { stack_.pop_back(); }

private:
    // Shared by all builders, because a template met in a value is read by another `Builder` while
    // this one is still at work.
    static inline std::vector<std::pair<std::string, std::string_view>> stack_;
};
}

Ref<Template> Template::Read(const std::string& text, const std::string& path) {
    // Must stand before the build, during which values can lead back here through
    // `Resources::Find`.
    Building building(path, text);
    TemplateText read = TemplateText::Read(text, path);
    Values none;
    Ref<Template> made = New<Template>();
    // "UI/Shop.ui" becomes "UI/Shop", the form in which classes name their templates and in which
    // `Builder` compares paths.
    std::string logical = path.substr(0, path.rfind('.'));
    TemplateLine root = read.Fill(none);
    // Done before building, so that presets are set in the same way as written values and fail
    // with a line as well.
    AddPresets(root, logical);
    made->original_ = Builder(logical).Build(root);
    return made;
}

Ref<Template> Template::Derive(const std::string& path) {
    Rooted rooted = FindRooted(path);
    if (!rooted.type) return nullptr;
    Building building(path, "");
    Ref<Template> made = New<Template>();
    // Assets from files get their name in `Resources::Decode`, which a derived template does not
    // pass through.
    made->name = path.substr(path.rfind('/') + 1);
    made->original_ = Builder(path).Build(Deriver().Root(rooted, path));
    return made;
}

/// The components of the tree refer to each other, and only destruction breaks such cycles.
Template::~Template() {
    // There is no tree when building it threw.
    if (original_) original_->Destroy();
}

Ref<Node> Template::Instantiate(const Ref<Node>& parent, const Vector3& position, const Vector3& scale) {
    return Node::Copy(original_, parent, position, scale);
}

// Has to come before templates with "@" texts are read, as the names are looked at while the tree
// is built.
void Template::SetTextComponent(const std::string& className, const std::string& field) {
    textComponent = className;
    textField = field;
}

void Template::Start() {
    Resources::AddKind(
        ".ui", [](const std::string& bytes, const std::string& path) -> Ref<Asset> { return Read(bytes, path); });
    // Asked for each path that gave no asset, so a path that no class roots has to come back as
    // none without an error.
    Resources::SetFallback([](const std::string& path) -> Ref<Asset> { return Derive(path); });
}
