#pragma once

#include "components/lists/ListRows.h"
#include "core/record/Record.h"
#include "patterns/colors/PixelColor.h"

#include <QQmlEngine>

/// A colour that the user edits. Its code may still be missing.
struct CustomColorRow {
    Q_GADGET
    FIELD(int, id)
    FIELD(QString, code)
    FIELD(QString, hex)

    bool operator==(const CustomColorRow &) const = default;
};

/// The colours of a system while the user works on it.
class CustomColorRows : public ListRows {
    Q_OBJECT
    QML_ANONYMOUS

    Q_PROPERTY(int colorCount READ colorCount NOTIFY changed)

public:
    explicit CustomColorRows(QObject *parent = nullptr);

    void add(const QList<PixelColor> &colors);
    Q_INVOKABLE void remove(int row);
    Q_INVOKABLE void writeCode(int row, const QString &code);
    Q_INVOKABLE void setColor(int row, const QString &hex);

    /// Every row as it stands.
    QList<PixelColor> all() const;
    /// Those that have a code.
    QList<PixelColor> colors() const;
    /// Those that have a code, without this row. Each is {code, color}.
    Q_INVOKABLE QVariantList othersThan(int row) const;
    int colorCount() const { return int(colors().size()); }

signals:
    void changed();

private:
    void write(int row, const CustomColorRow &changedRow);

    int m_lastId = 0;
};
