#pragma once

#include "engine/assets/Asset.h"
#include "engine/scene/Node.h"

struct TemplateLine;

/// A tree of nodes with their components, ready to be copied into the scene.
///
/// A file has one line a node, indented below its parent:
///
///     EmailPanel: Window title=@youjian0001 EmailPanel
///         btnDelete: Button at=-150,-520 text=@youjian0003
///         myScroller: EndlessScrollView size=640x900
///         objEmpty: Label at=0,100 text="empty" active=no
///
/// The name comes first, then components with the values of their fields and properties. `at`, `scale`,
/// `rotation`, `active` and `layer` belong to the node; `size` to all of its widgets; `touch` adds a touch area,
/// and `touch=no` switches off that of a block.
/// `from=topRight` counts `at` from that side or corner of the parent, and `margin=20` (or "left and right, above
/// and below", or all four from the left clockwise) fills the parent but for that much. Both know the parent's
/// widget or window; a panel's own children count in the whole screen, however long it is, or `from=notch` below its
/// notch. `hold=both` and the like tell how a node follows when the room around it grows: see `Anchor`.
/// The first component may be a block, a template in "blocks/" that is written in its place, or a class that
/// roots a template of its own. `txt/text=Hello` sets a value of the node `txt` below. `click=BtnClick` calls
/// that method of the root's class. `text=@key` shows a text of the string table. A value that names a node
/// fills a reference. Fields that the class marks with `CHILD` find their nodes by themselves.
/// A widget's `depth` brings all that stands below it forward as well.
///
/// A class that says which template it roots may set fields there; those that the file sets go before. It needs no
/// file: the engine derives a plain one from its marks. Its root gets a `ClipPanel` when the class, or a base of it,
/// has a constant named `OwnsClipPanel`.
class Template : public Asset {
public:
    ~Template() override;

    /// Throws `TemplateError` for a broken file.
    static Ref<Template> Read(const std::string& text, const std::string& path);
    /// From the class that roots this path; none when no class does.
    static Ref<Template> Derive(const std::string& path);

    /// A copy below `parent`. Creation hooks ran when this returns, if it is active.
    Ref<Node> Instantiate(const Ref<Node>& parent, const Vector3& position = {}, const Vector3& scale = {1, 1, 1});

    /// The tree that is copied. It never lives itself, and is destroyed with the template.
    const Ref<Node>& Original() const { return original_; }

    /// How "text=@key" becomes a text: the component that shows it and its field for the key.
    static void SetTextComponent(const std::string& className, const std::string& field);
    /// Makes templates known to `Resources`; called once at the start of the program.
    static void Start();

private:
    Ref<Node> original_;
};
