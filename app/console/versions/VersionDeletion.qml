import Tessellane.Console

DecisionChange { names: ({channel: AppChannels.label(entry.channel)}) }
