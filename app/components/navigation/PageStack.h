#pragma once

#include "components/navigation/Location.h"

#include <QAbstractListModel>
#include <QJSValue>
#include <QQmlEngine>

/// A page that is open: a view, made with some properties.
struct OpenPage {
    Location location;
    QString view;
    QVariantMap properties;
    /// Called with the page's result when it closes; undefined when it closes without one.
    QJSValue finished = {};
    int id = 0;
    /// Already closed, and shown only until its transition ends.
    bool leaving = false;
};

/// The pages of one navigator, the top one last. PageStackView shows them.
class PageStack : public QAbstractListModel {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("made by the Router")

    Q_PROPERTY(int topId READ topId NOTIFY topChanged)

public:
    using QAbstractListModel::QAbstractListModel;

    void push(OpenPage page);
    void pop(const QJSValue &result);
    /// Closes every page and opens these in their place.
    void replaceAll(QList<OpenPage> pages);

    /// The page the user sees, or none.
    const OpenPage *top() const;
    int topId() const { return top() ? top()->id : 0; }
    int depth() const;

    /// To be called when the transition of a leaving page has ended.
    Q_INVOKABLE void discard(int id);

    int rowCount(const QModelIndex &parent = {}) const override;
    QVariant data(const QModelIndex &index, int role) const override;
    QHash<int, QByteArray> roleNames() const override;

signals:
    void topChanged();

private:
    enum Role { PageIdRole = Qt::UserRole, SourceRole, PropertiesRole, LeavingRole };

    void append(OpenPage page);
    void leave(int row, const QJSValue &result);

    QList<OpenPage> m_pages;
    int m_lastId = 0;
};
