import QtQuick
import QtQuick.Templates as T
import Tessellane.Api
import Tessellane.Components

// What lies above the pages and keeps all input from them until it closes. Layers opens it and hands on its answer.
T.Popup {
    id: base

    property string title
    property ColorScheme scheme: AppColors
    // The button that Enter presses from anywhere in it.
    property Item defaultAction
    // Stays undefined when the user leaves without choosing.
    property var answer
    // Whether Escape and a press outside close it.
    property bool dismissible: true
    property Form form
    // The key of the text that tells what is written in it, if anything. Nobody loses that unasked.
    property string loss: form?.loss ?? ""
    readonly property bool asksBeforeClosing: dismissible && loss !== ""
    property Layer question
    // Whether it shows something that is nobody else's.
    property bool isPersonal: false
    // It is not for whoever is here now, and closes before he sees it.
    property bool isOver: form?.isUnavailable ?? false
    readonly property Connections users: Connections {
        target: Auth
        enabled: base.isPersonal
        function onUserLeft() { base.isOver = true }
    }
    readonly property color dimmingColor: Theme.shade("#733F332A", "#99000000")
    property color barrierColor: dimmingColor
    property int fadeTime: Motion.quick
    property Item focusedBefore
    property int focusReason: Qt.OtherFocusReason // of that item
    readonly property bool isOpenedByKey:
        [Qt.TabFocusReason, Qt.BacktabFocusReason, Qt.ShortcutFocusReason].includes(focusReason)
    // It can still be pressed while it fades, but has been left for good.
    property bool isLeaving: false
    readonly property bool placeIsThere: parent?.visible ?? false
    readonly property real windowWidth: parent?.Window.width ?? 0
    readonly property real windowHeight: parent?.Window.height ?? 0

    function closeWith(value: var) {
        if (isLeaving)
            return
        answer = value
        close()
    }

    // Closes it as the user wishes, unless he then wants to keep what he has written.
    function leave() {
        if (!loss)
            return close()
        question = Layers.open("Tessellane.Components/ConfirmDialog", {
            title: Texts.translate("formDiscardTitle"),
            message: Texts.translate(loss),
            confirmLabel: Texts.translate("formDiscard"),
            destructive: true
        }, isSure => {
            if (!isSure)
                return
            form?.forget()
            close()
        })
    }

    function closeAtOnce() {
        exit = null
        close()
    }

    function liesInLayer(item: Item): bool {
        while (item && item !== base.T.Overlay.overlay)
            item = item.parent
        return Boolean(item)
    }

    // The page may have changed meanwhile: then the new one gets the keyboard.
    function returnFocus() {
        if (liesInLayer(parent?.Window.activeFocusItem) && !liesInLayer(focusedBefore))
            return // another layer has opened meanwhile
        const isThere = focusedBefore?.visible && focusedBefore.enabled
        const target = isThere ? focusedBefore : Layers.host?.parent
        target?.forceActiveFocus(focusReason)
    }

    implicitWidth: implicitContentWidth + leftPadding + rightPadding
    implicitHeight: implicitContentHeight + topPadding + bottomPadding
    modal: true
    focus: true
    closePolicy: dismissible && !asksBeforeClosing ? T.Popup.CloseOnEscape | T.Popup.CloseOnPressOutside : T.Popup.NoAutoClose

    onPlaceIsThereChanged: if (!placeIsThere) close()
    onIsOverChanged: if (isOver) close()
    onAboutToShow: {
        isLeaving = false
        const last = Layers.host?.lastLeft
        const takesItsPlace = last?.isLeaving && last.visible
        focusedBefore = takesItsPlace ? last.focusedBefore : parent.Window.activeFocusItem
        focusReason = (takesItsPlace ? last : focusedBefore)?.focusReason ?? Qt.OtherFocusReason
    }
    onOpened: {
        const first = parent.Window.activeFocusItem
        if (isOpenedByKey && first?.focusReason === Qt.PopupFocusReason)
            first.focusReason = focusReason // so that it shows its ring
    }
    onAboutToHide: {
        isLeaving = true
        question?.close() // the server has taken the form meanwhile
        if (Layers.host)
            Layers.host.lastLeft = base
    }
    onClosed: returnFocus()

    T.Overlay.modal: Rectangle {
        color: base.barrierColor
        Behavior on opacity { NumberAnimation { duration: base.fadeTime } }
    }
    enter: Transition { NumberAnimation { property: "opacity"; from: 0; to: 1; duration: base.fadeTime } }
    exit: Transition { NumberAnimation { property: "opacity"; to: 0; duration: base.fadeTime } }
}
