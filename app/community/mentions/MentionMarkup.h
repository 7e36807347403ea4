#pragma once

#include "api/comments/Comment.h"

#include <QQmlEngine>

/// Writes a comment for a text view that knows links, so that whoever is named can be pressed. All else stands there as
/// it was written. A link is called by the place of its mention in the list.
class MentionMarkup : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON

public:
    Q_INVOKABLE QString write(const Comment &comment) const;
};
