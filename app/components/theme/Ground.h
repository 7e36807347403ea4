#pragma once

#include <QQmlEngine>
#include <QQuickItem>
#include <optional>

/// What a view lies on. Grounds and what lies on them take turns: a plain page is white with cream cards, paper is
/// cream with white notes. A page of paper says `Ground.isPaper: true`, and what the kit lays on it follows:
/// `color: Ground.onPaper ? AppColors.noteBackground : AppColors.cardBackground`. A board, `Ground.isBoard: true`, is
/// where the pieces of the block kit hang: fields, main buttons and empty lists are square and boldly framed there.
class Ground : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("")
    QML_ATTACHED(Ground)

    /// What the view is itself, for all that lies on it.
    Q_PROPERTY(bool isPaper READ isPaper WRITE setPaper NOTIFY changed)
    Q_PROPERTY(bool isBoard READ isBoard WRITE setBoard NOTIFY changed)
    Q_PROPERTY(bool onPaper READ onPaper NOTIFY groundChanged)
    Q_PROPERTY(bool onBoard READ onBoard NOTIFY groundChanged)

public:
    explicit Ground(QQuickItem &view);
    static Ground *qmlAttachedProperties(QObject *view) { return new Ground(*qobject_cast<QQuickItem *>(view)); }

    bool isPaper() const { return m_kind == Paper; }
    void setPaper(bool isPaper) { setKind(isPaper ? Paper : Plain); }
    bool isBoard() const { return m_kind == Board; }
    void setBoard(bool isBoard) { setKind(isBoard ? Board : Plain); }
    bool onPaper() { return below() == Paper; }
    bool onBoard() { return below() == Board; }

signals:
    void changed();
    void groundChanged();

private:
    enum Kind { Plain, Paper, Board };

    void setKind(Kind kind);
    Kind below();
    Kind look();
    void lookAgain();

    QQuickItem &m_view;
    std::optional<Kind> m_kind;
    Kind m_below = Plain;
    bool m_isAsked = false;
    QList<QMetaObject::Connection> m_watched;
};
