#pragma once

#include "tasks/viewer/settings/ViewerSettings.h"

#include <QObject>
#include <QQmlEngine>
#include <functional>

class Preferences;

/// How the user wants to see the patterns that he builds. Every change is stored.
class ViewerDisplay : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("The bead viewer has it")

    Q_PROPERTY(ViewerSettings settings READ settings NOTIFY changed)
    /// All guides, each {isVertical, index, value, color}.
    Q_PROPERTY(QVariantList guides READ guides NOTIFY changed)

public:
    ViewerDisplay(Preferences &preferences, QObject *parent);

    const ViewerSettings &settings() const { return m_settings; }
    QVariantList guides() const;

    /// Takes the settings that are given: change({majorStep: 8}).
    Q_INVOKABLE void change(const QJsonObject &fields);
    void change(const std::function<void(ViewerSettings &)> &edit);

    /// Before the user tries something, which he can take back.
    Q_INVOKABLE void remember() { m_remembered = m_settings; }
    Q_INVOKABLE void takeBack();

    Q_INVOKABLE void addGuide(bool isVertical, qreal value);
    // By the index among those of the same direction.
    Q_INVOKABLE void moveGuide(bool isVertical, int index, qreal value);
    Q_INVOKABLE void paintGuide(bool isVertical, int index, qreal argb);
    Q_INVOKABLE void removeGuide(bool isVertical, int index);
    Q_INVOKABLE void clearGuides();

signals:
    void changed();

private:
    void changeGuide(bool isVertical, int index, const std::function<void(ViewerGuide &)> &edit);

    Preferences &m_preferences;
    ViewerSettings m_settings;
    ViewerSettings m_remembered;
};
