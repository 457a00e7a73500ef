#pragma once

/// What a header can say about a class and its fields. The compiler sees nothing of it; `tools/reflect`
/// reads it and writes type tables, readers and requests from it. One field a line.
#ifdef REFLECT
#define MARK(text) __attribute__((annotate(text)))
#else
#define MARK(text)
#endif

// ---- templates

/// The class roots this UI template. It may follow more than once, and may preset fields:
/// `TEMPLATE("UI/ShopPanel/ShopPanel2", "type=2 useTween=false")`.
#define TEMPLATE(path, ...) MARK("template:" path "|" __VA_ARGS__)
/// The template fills this field with the child of the same name, or a component of it.
#define CHILD MARK("child")
/// The same, where a template may leave it out: the field is then an empty reference.
#define CHILD_OR_NONE MARK("child-or-none")
/// A list of children: `stars` of 5 is filled from the children `stars0` to `stars4`.
#define CHILDREN(count) MARK("children:" #count)

// ---- records read from server messages

/// The field is read from this key. A second argument says how a list is taken:
/// nothing: a new list; `Refill`: the same list object with new content; `Append`: the same, longer;
/// `MergeBy(id, "a")`: records are found by their field `id`, read from their key "a", and filled anew.
/// Any other name is a function `void F(JsonReader&, std::string_view key, Field&)`.
#define KEY(key, ...) MARK("key:|" key "|" #__VA_ARGS__)
/// For a model that reads several messages: the key belongs to this one.
#define KEY_IN(message, key, ...) MARK("key:" #message "|" key "|" #__VA_ARGS__)
/// Only read when the key is there.
#define OPTIONAL MARK("optional")
/// Only read when the key is there and not null.
#define IF_NOT_NULL MARK("if-not-null")
/// Must be there exactly when that other key is.
#define FOLLOWS(key) MARK("follows:" key)
/// The list is empty when the key is missing: a new one, or the same, as its rule says.
#define EMPTY_IF_ABSENT MARK("empty-if-absent")
/// The method's body is written by the build: it reads the keys of the class in order.
#define READS_KEYS MARK("reads-keys")

// ---- requests

/// For the base of all requests: the fields of classes below it are their keys, in order.
#define FIELDS_ARE_KEYS MARK("fields-are-keys")
/// The build writes this constructor: the request goes out with this number of the protocol.
#define SENT_AS(number) MARK("sent-as:" #number)

// ---- rows of config tables

/// The field is read from this column, counted from 0. A form may follow: a function or a function object
/// `void F(const Cells&, int column, Field&)`, as `Cell::Items{'#'}`.
/// With `OPTIONAL` the line may end before it.
#define COLUMN(index, ...) MARK("column:" #index "|" #__VA_ARGS__)

// ---- scripts

/// Scripts cannot replace this method. The build refuses a method of the client that it cannot weave a hook into
/// and that lacks this mark: one with its body in the header, or with a type that no `Value` carries.
#define NOT_FOR_SCRIPTS MARK("not-for-scripts")
/// Scripts read this method, which has no parameters, like a field. These are properties without a mark:
/// - a pair `Depth()`, `Depth(value)` or `GetText()`, `SetText(value)` of one class whose getter returns what the
///   setter takes;
/// - a const method without parameters that has a result, unless its name starts with a verb such as "Get" or "To";
/// - a static `Instance()`.
#define PROPERTY MARK("property")
