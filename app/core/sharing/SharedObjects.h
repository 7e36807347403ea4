#pragma once

#include <QQmlEngine>
#include <QVariant>
#include <type_traits>
#include <typeinfo>

/// The objects that exist once in an application: built in one place, handed to C++ users by constructor, and found by
/// their type through the engine they were shared with. Some are shown to QML as singletons. A test shares its own set.
namespace SharedObjects {

template <class Type> void share(QQmlEngine &engine, Type &object)
{
    if constexpr (std::is_base_of_v<QObject, Type>) {
        static_assert(!std::is_default_constructible_v<Type>,
                      "QML makes its own object of a type that it can construct");
        QJSEngine::setObjectOwnership(&object, QJSEngine::CppOwnership);
    }
    // As an address without a type: what the toolkit makes of each type takes long to compile, wherever one is used.
    engine.setProperty(typeid(Type).name(),
                       QVariant::fromValue<void *>(const_cast<std::remove_const_t<Type> *>(&object)));
}

template <class Type> Type &of(const QQmlEngine &engine)
{
    const char *name = typeid(Type).name();
    void *object = engine.property(name).template value<void *>();
    if (!object)
        qFatal("Nobody has shared %s with the QML engine: its set does so in shareWith()", name);
    return *static_cast<Type *>(object);
}

} // namespace SharedObjects

/// Stands below Q_OBJECT in the class of a shared object, beside QML_ELEMENT and QML_SINGLETON.
#define SHARED_WITH_QML(Type)                                                                                          \
public:                                                                                                                \
    static Type *create(QQmlEngine *engine, QJSEngine *) { return &SharedObjects::of<Type>(*engine); }                 \
                                                                                                                       \
private:
