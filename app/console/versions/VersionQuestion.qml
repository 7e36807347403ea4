import Tessellane.Components
import Tessellane.Console

// Asks before a channel gets another version.
ChangeQuestion {
    property string channel
    // Whoever made a new one did not know that the channel has one.
    property bool isTaken: false
    property bool locksOut: false

    title: Texts.translate("adminVersionChangeTitle", {channel: AppChannels.label(channel)})
    message: isTaken ? Texts.translate("adminVersionChannelTaken") : ""
    danger: !locksOut ? "" : Texts.translate(channel === AppChannels.own ? "adminVersionLocksAllOut"
                                                                          : "adminVersionLocksOut")
    labelOf: AppChannels.fieldLabel
    textOf: AppChannels.textOf
}
