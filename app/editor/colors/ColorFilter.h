#pragma once

#include "core/record/Record.h"
#include "core/settings/StoredOptions.h"
#include "core/sharing/SharedObjects.h"

#include <QObject>

/// As in the document, or the most used first.
ENUMERATION(ColorOrder, defaultOrder, usage)

struct ColorFilterSettings {
    Q_GADGET
    /// Leaves out colours of which the user has no beads.
    FIELD(bool, onlyOwned)
    /// Leaves out colours that are not on the canvas.
    FIELD(bool, onlyUsed)
    FIELD(ColorOrder, order)

    bool operator==(const ColorFilterSettings &) const = default;
};

/// Which colours the editor shows, in whatever view. Forgotten when the program ends.
class ColorFilter : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    SHARED_WITH_QML(ColorFilter)

    Q_PROPERTY(ColorFilterSettings settings READ settings NOTIFY changed)
    Q_PROPERTY(bool isActive READ isActive NOTIFY changed)
    /// What the colour sheet is searched for. It is still so when it opens again.
    Q_PROPERTY(QString query MEMBER m_query NOTIFY queryChanged)

public:
    explicit ColorFilter(QObject *parent)
        : QObject(parent)
    {
    }

    const ColorFilterSettings &settings() const { return m_settings; }
    /// Takes the fields that are given: change({onlyUsed: true}).
    Q_INVOKABLE void change(const QJsonObject &fields) { show(withFields(m_settings, fields)); }
    Q_INVOKABLE void reset() { show({}); }
    bool isActive() const { return m_settings != ColorFilterSettings(); }

signals:
    void changed();
    void queryChanged();

private:
    void show(const ColorFilterSettings &settings)
    {
        if (std::exchange(m_settings, settings) != settings)
            emit changed();
    }

    ColorFilterSettings m_settings;
    QString m_query;
};
