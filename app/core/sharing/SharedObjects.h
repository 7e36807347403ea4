#pragma once

#include <QQmlEngine>
#include <QVariant>
#include <type_traits>

/// The objects that exist once in an application: built in one place, handed to C++ users by constructor,
/// and shown to QML as singletons of the engine they were shared with. A test shares its own set.
namespace SharedObjects {

template <class Type> void share(QQmlEngine &engine, Type &object)
{
    static_assert(!std::is_default_constructible_v<Type>, "QML makes its own object of a type that it can construct");
    engine.setProperty(Type::staticMetaObject.className(), QVariant::fromValue(static_cast<QObject *>(&object)));
}

template <class Type> Type *of(const QQmlEngine &engine)
{
    auto *object =
        qobject_cast<Type *>(engine.property(Type::staticMetaObject.className()).template value<QObject *>());
    Q_ASSERT_X(object, Type::staticMetaObject.className(), "used by QML, but not shared with its engine");
    QJSEngine::setObjectOwnership(object, QJSEngine::CppOwnership);
    return object;
}

} // namespace SharedObjects

/// Stands below Q_OBJECT in the class of a shared object, beside QML_ELEMENT and QML_SINGLETON.
#define SHARED_WITH_QML(Type)                                                                                          \
public:                                                                                                                \
    static Type *create(QQmlEngine *engine, QJSEngine *) { return SharedObjects::of<Type>(*engine); }                  \
                                                                                                                       \
private:
