#pragma once

#include <QQmlEngine>
#include <QQuickItem>
#include <optional>

/// What a view lies on. Grounds and what lies on them take turns: a plain page is white with cream cards, paper is
/// cream with white notes. A page of paper says `Ground.isPaper: true`, and what the kit lays on it follows:
/// `color: Ground.onPaper ? AppColors.noteBackground : AppColors.cardBackground`.
class Ground : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("")
    QML_ATTACHED(Ground)

    /// What the view is itself, for all that lies on it.
    Q_PROPERTY(bool isPaper READ isPaper WRITE setPaper NOTIFY changed)
    Q_PROPERTY(bool onPaper READ onPaper NOTIFY onPaperChanged)

public:
    explicit Ground(QQuickItem &view);
    static Ground *qmlAttachedProperties(QObject *view) { return new Ground(*qobject_cast<QQuickItem *>(view)); }

    bool isPaper() const { return m_isPaper.value_or(false); }
    void setPaper(bool isPaper);
    bool onPaper();

signals:
    void changed();
    void onPaperChanged();

private:
    bool look();
    void lookAgain();

    QQuickItem &m_view;
    std::optional<bool> m_isPaper;
    bool m_onPaper = false;
    bool m_isAsked = false;
    QList<QMetaObject::Connection> m_watched;
};
