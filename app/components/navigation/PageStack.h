#pragma once

#include "components/navigation/Location.h"

#include <QAbstractListModel>
#include <QCoro/QCoroTask>
#include <QJSValue>
#include <QPointer>
#include <QQmlEngine>
#include <functional>
#include <limits>

/// Asks whether a page may close, as long as the one who asks is there.
struct ClosingQuestion {
    QPointer<QObject> asker;
    std::function<QCoro::Task<bool>()> ask;
    /// Whether something would get lost now. May be missing.
    std::function<bool()> holdsUnsavedWork = {};
};

/// A page that is open: a view, made with some properties.
struct OpenPage {
    Location location;
    QString view;
    QVariantMap properties;
    /// Called with the page's result when it closes; undefined when it closes without one.
    QJSValue finished = {};
    /// Called with that result when C++ waits for it.
    std::function<void(const QVariant &)> answered = {};
    /// See Route::isSingle.
    bool isSingle = false;
    /// See PageStack::letClose.
    bool mayClose = false;
    /// The latest first.
    QList<ClosingQuestion> questions = {};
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
    /// Closes a page, which is mostly the top one. Nothing happens when it is closed already.
    void close(int id, const QJSValue &result);
    /// Opens pages on top and closes those from the first to the last of these ids.
    void replace(int first, int last, QList<OpenPage> pages);
    /// Closes every page and opens these in their place.
    void replaceAll(QList<OpenPage> pages) { replace(0, m_lastId, std::move(pages)); }

    /// The top page, which there must be, does not close before it was asked.
    void addQuestion(const ClosingQuestion &question);
    /// Those of all pages, or of those from the first to the last of these ids, the top one's first.
    QList<ClosingQuestion> questions(int first = 0, int last = std::numeric_limits<int>::max()) const;
    /// A page that may close does not ask again until the user has come back to it.
    void letClose(int id);

    /// The page the user sees, or none.
    const OpenPage *top() const;
    int topId() const { return top() ? top()->id : 0; }
    int depth() const;
    bool isOpen(int id) const { return openRow(id) >= 0; }
    /// The lowest open page with this view, or 0.
    int idOf(const QString &view) const;

    /// To be called when the transition of a leaving page has ended.
    Q_INVOKABLE void discard(int id);

    int rowCount(const QModelIndex &parent = {}) const override;
    QVariant data(const QModelIndex &index, int role) const override;
    QHash<int, QByteArray> roleNames() const override;

signals:
    void topChanged();
    /// A page has closed because its work is done.
    void answered();

private:
    enum Role { PageIdRole = Qt::UserRole, SourceRole, PropertiesRole, LeavingRole };

    /// -1 without a page.
    int topRow() const;
    /// -1 when the page is closed.
    int openRow(int id) const;
    void append(OpenPage page);
    void leave(int row, const QJSValue &result);
    void removePage(int id);

    QList<OpenPage> m_pages;
    int m_lastId = 0;
};
