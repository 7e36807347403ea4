/*
 * Creates layers from QML views inside the host and keeps a record of each open one in m_open
 * until its answer is handed on. The ways to ask all lead through show, which makes the view and
 * registers it. Closing, destruction, closeAll and a return to a page lead to finish, which
 * removes the record before it answers, so a second end of the same layer finds nothing. When the
 * top page changes, layers of other pages are hidden, and shown again with their page.
 */
#include "Layers.h"

#include "components/layers/LoadingOverlay.h"
#include "components/navigation/PageStack.h"
#include "components/navigation/ViewAddress.h"
#include "components/texts/LanguageController.h"
#include "components/toolkit/CallScript.h"

#include <QQmlComponent>
#include <QQmlContext>
#include <QQmlEngine>

void Layers::setHost(QQuickItem *host)
{
    m_host = host;
    // The list is emptied first, because an answer may open or close layers and so change m_open
    // during the loop.
    const QList<OpenLayer> open = std::exchange(m_open, {});
    for (const OpenLayer &layer : open) {
        // Without this, a later closed or destroyed signal of the old view would still arrive
        // here.
        layer.view->disconnect(this);
        layer.answered({});
    }
}

void Layers::makeRoomFor(const PageStack &pages)
{
    m_pages = &pages;
    connect(&pages, &PageStack::topChanged, this, &Layers::comeBack);
    // Queued, because many close right after they have led to a page.
    connect(&pages, &PageStack::topChanged, this, &Layers::stepAside, Qt::QueuedConnection);
}

/// What hears of it may open or close others.
static void setVisible(const QList<QPointer<QObject>> &layers, bool isVisible)
{
    for (const QPointer<QObject> &layer : layers) {
        if (layer)
            layer->setProperty("visible", isVisible);
    }
}

void Layers::stepAside()
{
    QList<QPointer<QObject>> leaving;
    for (OpenLayer &layer : m_open) {
        const auto is = [&](const char *property) { return layer.view->property(property).toBool(); };
        const bool hasOwnPlace = layer.view->property("parent").value<QQuickItem *>() != m_host; // and goes with it
        // Left alone are layers already aside, those of the page now on top, those with another
        // parent than the host, those the user may not dismiss and those already leaving.
        if (layer.isAside || layer.page == m_pages->topId() || hasOwnPlace || !is("dismissible") || is("isLeaving"))
            continue;
        // Has to be set before the layer is hidden, since takeAnswer ignores a closed signal only
        // from a layer marked so.
        layer.isAside = true;
        leaving += layer.view;
    }
    setVisible(leaving, false);
}

void Layers::comeBack()
{
    QList<QPointer<QObject>> returning;
    QList<QPointer<QObject>> over;
    for (OpenLayer &layer : m_open) {
        // The page is compared first, so a layer of another page keeps its mark for a later
        // return.
        if (layer.page == m_pages->topId() && std::exchange(layer.isAside, false))
            (layer.view->property("isOver").toBool() ? over : returning) += layer.view;
    }
    setVisible(returning, true);
    // Layers that were over are not shown again but end without an answer. An answer may delete
    // others of them, hence the check for null.
    for (const QPointer<QObject> &layer : over) {
        if (!layer)
            continue;
        layer->deleteLater();
        finish(layer, {});
    }
}

QCoro::Task<QVariant> Layers::ask(QString view, QVariantMap properties)
{
    // Goes on at once: a flow whose window goes away must end before the objects that it uses.
    struct Closing {
        // The references stay valid because the awaiter and the parameters both live in the
        // coroutine frame of ask.
        Layers &layers;
        const QString &view;
        const QVariantMap &properties;
        QVariant answer = {};

        bool await_ready() const { return false; }
        void await_suspend(std::coroutine_handle<> flow)
        {
            // If no view can be made, show answers within this call and the flow resumes before
            // show returns. Nothing here may touch the awaiter afterwards.
            layers.show(view, properties, [this, flow](const QVariant &given) {
                answer = given;
                flow.resume();
            });
        }
        QVariant await_resume() const { return answer; }
    };
    co_return co_await Closing{*this, view, properties};
}

QObject *Layers::open(const QString &view, const QVariantMap &properties, const QJSValue &answered)
{
    // The view that asks may go while the layer fades, and Qt can crash in a function of a dead view.
    auto *place = properties.value("parent").value<QObject *>();
    const QPointer<QObject> asker(place ? place : m_host.get());
    return show(view, properties, [this, answered, asker](const QVariant &answer) {
        const QQmlContext *context = asker ? qmlContext(asker) : nullptr; // a row loses it before it is deleted
        if (context && context->isValid())
            callView(answered, answer);
    });
}

void Layers::confirm(const QVariantMap &question, const QJSValue &confirmed)
{
    show(confirmDialog, question, [this, confirmed](const QVariant &sure) {
        if (sure.toBool())
            callView(confirmed, {});
    });
}

void Layers::callView(const QJSValue &function, const QVariant &value) const
{
    // The engine comes from the host, so without one nothing can be called. A function left out is
    // not callable and is skipped.
    if (m_host && function.isCallable())
        callScript(function, {qmlEngine(m_host)->toScriptValue(value)});
}

QObject *Layers::show(const QString &view, QVariantMap properties, Answered answered)
{
    QObject *layer = m_host ? make(view, std::move(properties)) : nullptr;
    if (!layer) {
        // Answers even when there is no layer, as a flow waiting in ask would otherwise never
        // resume.
        answered({});
        return nullptr;
    }
    // Recorded before the view opens, so that a layer that closes at once is already found.
    // Without a page stack the page is 0.
    m_open.append({layer, std::move(answered), m_pages ? m_pages->topId() : 0});
    // Connected by name, because the signal belongs to the QML view and has no C++ declaration to
    // point to.
    connect(layer, SIGNAL(closed()), this, SLOT(takeAnswer()));
    connect(layer, &QObject::destroyed, this, [this](QObject *gone) { finish(gone, {}); });
    QMetaObject::invokeMethod(layer, "open");
    return layer;
}

QObject *Layers::make(const QString &view, QVariantMap properties) const
{
    // A parent among the properties wins over the host; stepAside later leaves such a layer alone.
    if (!properties.contains("parent"))
        properties.insert("parent", QVariant::fromValue(m_host.get()));
    QQmlComponent component(qmlEngine(m_host), viewAddress(view));
    // Qt crashes when it creates a view that has an error.
    QObject *layer = component.isReady() ? component.createWithInitialProperties(properties) : nullptr;
    if (layer)
        layer->setParent(m_host);
    else
        qCritical().noquote() << component.errorString();
    return layer;
}

void Layers::takeAnswer()
{
    QObject *layer = sender();
    const auto open = std::ranges::find(m_open, layer, &OpenLayer::view);
    if (open != m_open.end() && open->isAside)
        return;
    QVariant answer = layer->property("answer");
    // A script value belongs to its engine, so it is turned into plain data before C++ gets it.
    if (answer.userType() == qMetaTypeId<QJSValue>())
        answer = answer.value<QJSValue>().toVariant();
    layer->deleteLater();
    finish(layer, answer);
}

void Layers::finish(QObject *layer, const QVariant &answer)
{
    const auto open = std::ranges::find(m_open, layer, &OpenLayer::view);
    if (open == m_open.end())
        return;
    // Moved out and erased before the call, because the callback may change m_open and invalidate
    // the iterator.
    const Answered answered = std::move(open->answered);
    m_open.erase(open);
    answered(answer);
}

void Layers::closeAll(int firstPage, int lastPage)
{
    // Goes through a copy, since finish removes records from m_open. With pages 3 to 5, a layer
    // above page 2 or 6 stays open.
    for (const OpenLayer &open : QList(m_open)) {
        QObject *layer = open.view;
        if (!layer->property("dismissible").toBool() || open.page < firstPage || open.page > lastPage)
            continue;
        // Without fading: meanwhile what it shows would go, and whoever asked. Qt crashes in a function of a dead view.
        QMetaObject::invokeMethod(layer, "closeAtOnce");
        finish(layer, {}); // one that fades already, or is aside
        layer->deleteLater();
    }
}

void Layers::showToast(const QString &text, const QVariantMap &options)
{
    if (m_host)
        emit toastWanted(text, options);
}

void Layers::tell(const QString &textKey, const QVariantMap &values, const QVariantMap &options)
{
    showToast(m_language.translate(textKey, values), options);
}

void Layers::tellFailure(const QString &text) { showToast(text, {{"duration", 6000}, {"tone", "danger"}}); }
