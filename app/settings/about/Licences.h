#pragma once

#include "core/record/Record.h"

#include <QQmlEngine>

/// Something that others have made and the program contains.
struct Licence {
    Q_GADGET
    FIELD(QString, name)
    FIELD(QString, licence)
    FIELD(QString, file)
    FIELD(QString, source)

    bool operator==(const Licence &) const = default;
};

class Licences : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON

    Q_PROPERTY(QVariantList all READ all CONSTANT)

public:
    static QVariantList all();
    /// The whole text, paragraph by paragraph.
    Q_INVOKABLE static QStringList textOf(const QString &file);
};
