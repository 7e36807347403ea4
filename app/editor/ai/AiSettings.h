/*
 * Keeps one set of AI settings in memory and in the preferences. It is loaded on construction;
 * take() replaces it, stores it and then tells the listeners.
 */
#pragma once

#include "ai/settings/VoziruroSettings.h"
#include "core/sharing/SharedObjects.h"

/// How the AI draws, in whatever document is open.
class AiSettings : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    SHARED_WITH_QML(AiSettings)

    Q_PROPERTY(VoziruroSettings present READ present NOTIFY changed)

public:
    explicit AiSettings(Preferences &preferences)
        : m_preferences(preferences)
        , m_present(loadAiSettings(preferences))
    {
    }

    const VoziruroSettings &present() const { return m_present; }
    /// Takes the fields of VoziruroSettings.
    Q_INVOKABLE void take(const QJsonObject &settings)
    {
        // Nothing of the old record is carried over here.
        m_present = readRecord<VoziruroSettings>(settings);
        storeAiSettings(m_preferences, m_present);
        emit changed();
    }

signals:
    void changed();

private:
    // A reference, so the preferences have to outlive this object.
    Preferences &m_preferences;
    VoziruroSettings m_present;
};
