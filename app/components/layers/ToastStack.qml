import QtQuick
import Tessellane.Components

// The messages of one place in the window, the newest last. They let the pointer through.
Column {
    id: stack

    required property string position

    spacing: 8

    Connections {
        target: Layers
        function onToastWanted(text, options) {
            if ((options.position ?? "bottom") !== stack.position)
                return
            // The same message again only stays longer, and a newer one on its topic takes its place.
            const topic = options.topic ?? text
            const last = toasts.count - 1
            const again = last >= 0 && toasts.get(last).topic === topic
            if (again)
                toasts.remove(last)
            toasts.append({text, topic, duration: options.duration ?? 2000, tone: options.tone ?? "", again})
        }
    }
    ListModel { id: toasts }

    Repeater {
        model: toasts

        Surface {
            id: toast

            required property int index
            required property string text
            required property int duration
            required property string tone
            required property bool again

            anchors.horizontalCenter: parent.horizontalCenter
            width: Math.min(message.implicitWidth + 32, stack.width)
            height: message.height + 20
            radius: 10
            color: tone ? AppColors[tone] : Theme.shade("#3F3731", "#51485A")
            Accessible.role: Accessible.AlertMessage
            Accessible.name: text
            Component.onCompleted: Speech.say(text)

            Label {
                id: message
                anchors.centerIn: parent
                width: Math.min(implicitWidth, stack.width - 32)
                text: toast.text
                size: 15
                color: toast.tone ? AppColors.textOnAccent : "white"
                wrapMode: Text.Wrap
                horizontalAlignment: Text.AlignHCenter
            }

            SequentialAnimation {
                running: true
                onFinished: toasts.remove(toast.index)
                NumberAnimation { target: toast; property: "opacity"; from: toast.again ? 1 : 0; to: 1; duration: 250 }
                PauseAnimation { duration: toast.duration }
                NumberAnimation { target: toast; property: "opacity"; to: 0; duration: 250 }
            }
        }
    }
}
