import QtQuick
import Tessellane.Components
import Tessellane.Creation

// Asks what the user would like to build, lets the AI draw it, and closes with the pattern, or with nothing.
Page {
    id: page

    property Layer question

    function goBack() {
        if (textPattern.isDrawing)
            askToStop()
        else if (textPattern.hasPattern)
            textPattern.putAside()
        else
            Router.back()
    }
    function askToStop() {
        question = Layers.open("Tessellane.Components/ConfirmDialog", {
            title: Texts.translate("voziruroCancelJob"),
            message: Texts.translate("aiConvertCancelConfirm"),
            confirmLabel: Texts.translate("voziruroCancelJob"),
            cancelLabel: Texts.translate("voziruroKeepWaiting")
        }, isSure => { if (isSure) textPattern?.giveUp() })
    }

    title: Texts.translate("textToPixelEntryTitle")
    subtitle: Texts.translate("textToPixelEntrySubtitle")
    actions: IconButton {
        icon.name: "history"
        text: Texts.translate("voziruroHistoryTitle")
        onClicked: Router.push("voziruroHistory")
    }

    TextPattern {
        id: textPattern
        onChanged: if (!isDrawing) page.question?.close() // the picture was faster
    }
    PatternIdeas { id: patternIdeas }

    WarmBackdrop { anchors.fill: parent }
    Loader {
        id: stage
        anchors.fill: parent
        focus: true
        sourceComponent: textPattern.isDrawing ? drawing : textPattern.hasPattern ? result : wish
        onLoaded: arrival.restart()

        NumberAnimation {
            id: arrival
            target: stage
            property: "opacity"
            from: 0
            to: 1
            duration: Motion.calm
        }
    }
    Component {
        id: wish
        WishView { maker: textPattern; ideas: patternIdeas }
    }
    Component {
        id: drawing
        TextToPixelGeneratingPanel { maker: textPattern; onStopped: page.askToStop() }
    }
    Component {
        id: result
        TextToPixelResultView { maker: textPattern; onTaken: page.leave(textPattern.finish()) }
    }
}
